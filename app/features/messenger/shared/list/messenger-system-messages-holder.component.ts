import { NgComponentOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import type { Message } from '../../api/message';
import { MessengerComponentConfig } from '../messenger-component-config';

/** A message that the service has written itself. Kinds that the channel doesn't know are not shown. */
@Component({
  selector: 'messenger-system-messages-holder',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [NgComponentOutlet],
  template: '<ng-container [ngComponentOutlet]="component()" [ngComponentOutletInputs]="{ message: message() }" />',
})
export class MessengerSystemMessagesHolderComponent {
  readonly message = input.required<Message>();

  private readonly config = inject(MessengerComponentConfig);
  protected readonly component = computed(() => this.config.systemMessagesComponentMap[this.message().system_type!] ?? null);
}
