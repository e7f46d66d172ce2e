/** Texts are compared without regard to case and accents, and "Kāneʻohe" is Kaneohe. */
export const toPlain = (text: string): string =>
  text
    .normalize('NFD')
    .replace(/[\p{M}ʻ]/gu, '')
    .toLowerCase();
