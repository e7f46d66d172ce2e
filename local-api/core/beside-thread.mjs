import { parentPort } from 'node:worker_threads';
import { register } from 'tsx/esm/api';

// The other end of `beside.ts`.
register();
parentPort.on('message', async ({ file, name, given }) => {
  const work = (await import(file))[name];
  const result = await work(...given);
  parentPort.postMessage(result);
});
