/** Characters such as "?" are escaped: in a mail link they would end the address. */
export const mailtoAddress = (email: string) => `mailto:${encodeURIComponent(email).replaceAll('%40', '@')}`;
