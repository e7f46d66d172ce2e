/** Shown in full wherever somebody signs. */
export const ESignatureConsentText = $localize`I agree that my electronic signature and initials will be the electronic representation of my signature and initials for all purposes when I use them on documents, including legally binding contracts - just the same as a pen-and-paper signature or initial.`;
