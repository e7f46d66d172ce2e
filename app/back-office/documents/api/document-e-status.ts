/*
 * Gives the drafted and the published status of a document the translated text and the colour to
 * show them with.
 */
import { DocumentStatus } from '@app/features/documents/template/api/document-template';
import type { EStatusOptions } from '@app/ui/display/status/e-status-options';

export const documentEStatus: EStatusOptions<DocumentStatus> = {
  [DocumentStatus.Drafted]: { text: $localize`Draft`, color: 'default' },
  [DocumentStatus.Published]: { text: $localize`Published`, color: 'primary' },
};
