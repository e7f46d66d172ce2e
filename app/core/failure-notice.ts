/** Tells the user what has failed. The kit draws notices, and the core knows nothing of it: there, `NotifyService` takes this part. */
export abstract class FailureNotice {
  abstract error(message: string): void;
}
