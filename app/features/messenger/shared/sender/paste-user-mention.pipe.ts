import { Pipe, type PipeTransform } from '@angular/core';
import { markMentions } from '../../api/message-text';

/** Marks those who take part where a text mentions them. */
@Pipe({ name: 'messengerPasteUserMention' })
export class MessengerPasteUserMentionPipe implements PipeTransform {
  static readonly transform = markMentions;
  readonly transform = markMentions;
}
