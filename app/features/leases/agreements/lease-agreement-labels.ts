/*
 * Maps the states of signatures and agreements to the text and colour of a status badge.
 */
import type { EStatusOption } from '@app/ui/display/status/e-status-options';
import { SignatureStatus } from '../api/lease-agreement';

/** Of a signature, and of an agreement that waits for some. */
export const signatureEStatus: Record<SignatureStatus, EStatusOption> = {
  [SignatureStatus.Pending]: { text: $localize`Waiting for signature`, color: 'progress' },
  [SignatureStatus.Signed]: { text: $localize`Signed`, color: 'primary' },
};

/**
 * Adds the state of an agreement that nobody has to sign, which has no signature status of its
 * own.
 */
export const agreementEStatus: Record<SignatureStatus | 'shared', EStatusOption> = {
  ...signatureEStatus,
  shared: { text: $localize`Shared`, color: 'master' },
};
