const atom = "[a-z0-9!#$%&'*+/=?^_`{|}~-]+";
const quoted = /"(?:[\x01-\x08\x0b\x0c\x0e-\x1f\x21\x23-\x5b\x5d-\x7f]|\\[\x01-\x09\x0b\x0c\x0e-\x7f])*"/.source;
const label = '[a-z0-9](?:[a-z0-9-]*[a-z0-9])?';
const byte = '(?:25[0-5]|2[0-4][0-9]|[01]?[0-9][0-9]?)';

export const validationPatterns = {
  /** Lower case only, as the server keeps addresses. It finds an address anywhere in the text. */
  email: new RegExp(`(?:${atom}(?:\\.${atom})*|${quoted})@(?:(?:${label}\\.)+${label}|\\[(?:${byte}\\.){3}${byte}\\])`),
};
