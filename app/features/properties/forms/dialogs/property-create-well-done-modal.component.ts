/*
 * Fills the shared well-done dialog with the texts and links for a newly created property. The
 * base class works out which next steps are open, while this class supplies the wording and two
 * routes to a template that the unit's dialog uses as well.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { WellDoneModule } from '@app/ui/modal/well-done/well-done.module';
import { PropertyRoute } from '../../api/property-route';
import { WellDoneModalBase } from './well-done-modal.base';

@Component({
  selector: 'property-create-well-done-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDirective, NgTemplateOutlet, RouterLinkDirective, WellDoneModule],
  templateUrl: './well-done-modal.html',
})
export class PropertyCreateWellDoneModalComponent extends WellDoneModalBase {
  protected readonly texts = {
    created: $localize`You have created the property`,
    another: $localize`Create another property`,
    question: $localize`Want to create one more property? Create it here.`,
    create: $localize`Create property`,
  };
  /**
   * A fixed route, as a further property does not depend on the one just created.
   */
  protected readonly addLink = PropertyRoute.Add;
  protected readonly listLink = PropertyRoute.List;
}
