import process from 'node:process';

const { now } = Date;
const shift = Date.parse(`${process.env.TEST_DAY || '2026-12-26'}T12:00:00Z`) - now();

// Months, holidays and the demonstration data are the same whenever the tests run. `TEST_DAY=2028-02-29 npm test` tries another day.
Date.now = () => now() + shift;
globalThis.Date = new Proxy(Date, {
  apply: () => new Date().toString(),
  construct: (target, sent, made) => Reflect.construct(target, sent.length ? sent : [target.now()], made),
});
