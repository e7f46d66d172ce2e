import type { Transition } from '@uirouter/core';
import { firstValueFrom } from 'rxjs';
import type { MessengerChannelName as Channel } from '../api/messenger-channel';
import { MessengerThreadApi } from '../api/messenger.api';

/** Links lead to "/messages" with a thread or a contact, and the channel in which to look. */
export const linkParams = '?threadId&clientId&channel';

/** The thread that a link means. Nothing, when there is none: the list is a good answer too. */
export async function findNamedThread(transition: Transition, channel: Channel): Promise<string | null> {
  const { threadId, clientId, thread_id } = transition.params();
  if (threadId || !clientId) return threadId ?? thread_id ?? null;
  const threads = transition.injector().get<MessengerThreadApi>(MessengerThreadApi).getList({ channel, clientId });
  const { data } = await firstValueFrom(threads).catch(() => ({ data: [] }));
  return data[0] ? String(data[0].id) : null;
}
