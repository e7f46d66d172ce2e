/** A value that leaves the host masked. The mask comes back with the next save, and changes nothing then. */
const secret = (maskOf: (value: string) => string) => ({
  masked: (value: string | null | undefined): string | null => (value ? maskOf(value) : null),
  kept: (sent: string | null | undefined, stored: string | null | undefined): string | null =>
    sent && stored && sent === maskOf(stored) ? stored : sent || null,
});

/** A key says nothing about itself, its length included. */
export const secretKey = secret(() => '*'.repeat(32));

/** People tell taxpayer numbers apart by the end: "***-**-6789". */
export const taxpayerNumber = secret((value) => value.slice(0, -4).replace(/\d/g, '*') + value.slice(-4));
