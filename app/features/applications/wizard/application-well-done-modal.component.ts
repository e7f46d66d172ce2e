import { ChangeDetectionStrategy, Component } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { WellDoneModule } from '@app/ui/modal/well-done/well-done.module';
import { ApplicationRoute } from '../api/application-route';

@Component({
  selector: 'application-well-done-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, RouterLinkDirective, WellDoneModule],
  template: `
    <well-done-modal data-test="application-well-done">
      <well-done-description data-test="description" i18n>The application has been submitted successfully.</well-done-description>
      <well-done-actions><a data-test="go-to-list" i18n modalClose wellDoneLink [routerLink]="list">Back to list</a></well-done-actions>
    </well-done-modal>
  `,
})
export class ApplicationWellDoneModalComponent extends ModalBase {
  protected readonly list = ApplicationRoute.List;
}
