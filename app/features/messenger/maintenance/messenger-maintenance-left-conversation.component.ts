/*
 * Tells the user why writing is closed after leaving; it checks nothing itself, so whoever places
 * it decides when it holds, as the maintenance screen does with hasLeft().
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ExplanationBannerModule } from '@app/ui/display/banners/explanation-banner.module';

@Component({
  selector: 'messenger-maintenance-left-conversation',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ExplanationBannerModule],
  template: `
    <explanation-banner>
      <explanation-banner-description i18n>
        You can’t send messages in this chat as you are no longer a participant of the conversation.
      </explanation-banner-description>
    </explanation-banner>
  `,
})
export class MessengerMaintenanceLeftConversationComponent {}
