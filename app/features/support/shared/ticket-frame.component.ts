import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { MobileHeaderComponent } from '@app/ui/display/page-pieces/mobile-header.component';
import { BackBtnComponent } from '@app/ui/page-view/back-btn.component';
import { RecordFailureComponent } from '@app/ui/patterns/record/record-failure.component';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { TicketCommentsComponent } from './ticket-comments.component';
import type { TicketPage } from './ticket-page';
import { TicketViewGeneralInfoComponent } from './ticket-view-general-info.component';

/** The page of a ticket: its conversation alone scrolls, and the reply stays in sight. Either side adds what it can do. */
@Component({
  selector: 'ticket-frame',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BackBtnComponent,
    MobileHeaderComponent,
    RecordFailureComponent,
    RouterLinkDirective,
    TicketCommentsComponent,
    TicketViewGeneralInfoComponent,
  ],
  templateUrl: './ticket-frame.component.html',
  styleUrl: './ticket-frame.component.css',
})
export class TicketFrameComponent {
  readonly page = input.required<TicketPage>();

  protected readonly isMobile = inject(MediaService).isMobile;
}
