declare global {
  interface String {
    /** The text with its first character in upper case. */
    upperFirstLetter(): string;
    /** The text with each word's first character in upper case. */
    capitalize(): string;
  }
}

const functions = {
  upperFirstLetter(this: string): string {
    return this.charAt(0).toUpperCase() + this.slice(1);
  },
  capitalize(this: string): string {
    return this.split(' ')
      .map((word) => word.upperFirstLetter())
      .join(' ');
  },
};

/** Both generations call them on any text. */
export function installTextFunctions(): void {
  for (const [name, value] of Object.entries(functions)) {
    Object.defineProperty(String.prototype, name, { value, configurable: true, writable: true });
  }
}
