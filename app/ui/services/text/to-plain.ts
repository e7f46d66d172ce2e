/** Letters that aren't made of another one and its accent. */
const others: Readonly<Record<string, string>> = { ø: 'o', ł: 'l', đ: 'd', ı: 'i' };

/** Texts are compared without regard to case and accents: "Kāneʻohe" is Kaneohe, and "Łukasz" Lukasz. */
export const toPlain = (text: string): string =>
  text
    .normalize('NFD')
    .replace(/[\p{M}ʻ]/gu, '')
    .toLowerCase()
    .replace(/[øłđı]/g, (letter) => others[letter]!);
