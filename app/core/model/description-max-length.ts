/** Characters of a description. */
export const DESCRIPTION_MAX_LENGTH = 3000;
