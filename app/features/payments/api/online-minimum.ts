import { type Amount, toCents } from '@app/core/model/money';

/** That little alone isn't worth its fees. */
export const isEnoughOnline = (amount: Amount): boolean => toCents(amount) > 50;
