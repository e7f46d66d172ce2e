/*
 * Fills the shared well-done dialog with the texts and links for a newly created unit. The next
 * steps and their permissions come from the base class, and the template is the one the property's
 * dialog uses.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { WellDoneModule } from '@app/ui/modal/well-done/well-done.module';
import { PropertyUnitRoute } from '../../api/property-route';
import { WellDoneModalBase } from './well-done-modal.base';

@Component({
  selector: 'property-unit-create-well-done-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDirective, NgTemplateOutlet, RouterLinkDirective, WellDoneModule],
  templateUrl: './well-done-modal.html',
})
export class PropertyUnitCreateWellDoneModalComponent extends WellDoneModalBase {
  protected readonly texts = {
    created: $localize`You have created the unit`,
    another: $localize`Create another unit`,
    question: $localize`Want to create one more unit? Create it here.`,
    create: $localize`Create unit`,
  };
  /**
   * A further unit goes to the same property, so its ID is part of the link. Reading data works
   * here because base class fields are set first.
   */
  protected readonly addLink = PropertyUnitRoute.Add(this.data.propertyID);
  protected readonly listLink = PropertyUnitRoute.List;
}
