import { ChangeDetectionStrategy, Component, Directive, Injectable, type Signal, inject, signal } from '@angular/core';
import { EMPTY, catchError } from 'rxjs';
import { MessengerChannelName, type MessengerChannels } from '../../api/messenger-channel';
import { MessengerApi } from '../../api/messenger.api';
import './channel-list.css';

/** Frames the links to the channels of a role. */
@Component({
  selector: 'messenger-channel-list-host',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'messenger-channels' },
  template: `<nav i18n-aria-label aria-label="Channels"><ng-content /></nav>`,
})
export class MessengerChannelListHostComponent {}

@Directive({ selector: 'a[messengerChannelItem]', host: { class: 'channel-item' } })
export class MessengerChannelItemDirective {}

/** The place of a channel list in the frame of the messenger. */
@Directive({ selector: 'messenger-channel-list, [messengerChannelList]', host: { class: 'messenger-channel-list' } })
export class MessengerChannelListDirective {}

const nothing = Object.fromEntries(Object.values(MessengerChannelName).map((name) => [name, false])) as MessengerChannels;

/** Which channels the user has. None, until the API host has said so. */
@Injectable({ providedIn: 'root' })
export class MessengerChannelListService {
  private readonly messengerApi = inject(MessengerApi);
  private readonly channels = signal(nothing);

  /** Whenever the messenger opens: a first conversation may have begun a channel. */
  ask(): Signal<MessengerChannels> {
    this.messengerApi
      .channelList()
      .pipe(catchError(() => EMPTY))
      .subscribe((channels) => this.channels.set(channels));
    return this.channels;
  }
}
