/** The payment provider wants to know where somebody lives or works. */
export const isPoBox = (line: string): boolean => /^\W*(p\W*o\W*|post\s*office\s*|postal\s*)box\b/i.test(line);
