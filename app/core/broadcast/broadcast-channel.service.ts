import { Injectable } from '@angular/core';
import { AppChannel, BroadcastChannels } from './broadcast-channels';

export { AppChannel };

@Injectable({ providedIn: 'root' })
export class BroadcastChannelService extends BroadcastChannels {}
