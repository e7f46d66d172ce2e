import { ChangeDetectionStrategy, Component } from '@angular/core';
import { PropertyUnitRoute } from '../../api/property-route';
import { WellDoneModalBase, wellDonePieces } from './well-done-modal.base';

@Component({
  selector: 'property-unit-create-well-done-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: wellDonePieces,
  templateUrl: './well-done-modal.html',
})
export class PropertyUnitCreateWellDoneModalComponent extends WellDoneModalBase {
  protected readonly texts = {
    created: $localize`You have created the unit`,
    another: $localize`Create another unit`,
    question: $localize`Want to create one more unit? Create it here.`,
    create: $localize`Create unit`,
  };
  protected readonly addLink = PropertyUnitRoute.Add(this.data.propertyID);
  protected readonly listLink = PropertyUnitRoute.List;
}
