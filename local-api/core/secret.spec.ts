import { secretKey, taxpayerNumber } from './secret';

describe('A secret', () => {
  const ssn = '123-45-6789';

  it('leaves masked', () => {
    expect(taxpayerNumber.masked(ssn)).toBe('***-**-6789');
    expect(taxpayerNumber.masked('12-3456789')).toBe('**-***6789');
    expect(secretKey.masked('key-of-any-length')).toBe('*'.repeat(32));
    expect(secretKey.masked(undefined)).toBeNull();
  });

  it.each([
    ['stays when its mask comes back', '***-**-6789', ssn],
    ['is replaced by another one', '987-65-4321', '987-65-4321'],
    ['is replaced by one with the same end', '000-00-6789', '000-00-6789'],
    ['can be taken away', '', null],
  ])('%s', (_, sent, kept) => expect(taxpayerNumber.kept(sent, ssn)).toBe(kept));
});
