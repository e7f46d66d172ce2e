/** Texts are compared without regard to case and accents. */
export const toPlain = (text: string): string => text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase();
