import type { Call } from '../../core/call';
import { part } from '../../core/feature';

/** Told each morning to the account whose day begins: `call` sees what its owner sees. */
export const dailyNews = part((tell: (call: Call) => void) => ({ tell }));
