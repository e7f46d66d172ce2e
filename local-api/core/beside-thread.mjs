/*
 * Runs inside the worker thread: imports the file that a message names, calls its function and
 * posts back the result.
 */
import { parentPort } from 'node:worker_threads';
import { register } from 'tsx/esm/api';

// The other end of `beside.ts`.
register();
parentPort.on('message', async ({ file, name, given, isTelling }) => {
  const work = (await import(file))[name];
  const tell = (share) => parentPort.postMessage({ share });
  const result = await (isTelling ? work(...given, tell) : work(...given));
  parentPort.postMessage({ result });
});
