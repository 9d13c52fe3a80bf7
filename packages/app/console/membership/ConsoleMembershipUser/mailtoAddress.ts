/** Some letters that an address may have would begin its subject here. */
export const mailtoAddress = (email: string) => `mailto:${encodeURIComponent(email).replaceAll('%40', '@')}`;
