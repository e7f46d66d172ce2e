/** Tells the user what has failed. The kit draws notices, and the core knows nothing of it: there, `NotifyService` takes this part. */
export abstract class FailureNotice {
  /** Answers with nothing when another notice says the same already. */
  abstract error(message: string): { close(): void } | undefined;
}
