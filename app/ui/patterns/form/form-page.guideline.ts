import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { PicklineAmountComponent } from '../../forms/controls/pickline-amount.component';
import { PicklineInputComponent } from '../../forms/controls/pickline-input.component';
import { FormFrameDirective } from '../../forms/frame/form-frame.directive';
import { FormRows } from '../../forms/model/form-rows';
import { ValidationFieldDirective } from '../../forms/validation/validation-field.directive';
import { sampleNotes } from '../list/sample-notes';
import { FormListComponent, FormListItemDirective } from './form-list.component';
import { FormPageComponent, FormSectionComponent } from './form-page.component';

const newCost = () => new FormGroup({ name: new FormControl('', Validators.required), amount: new FormControl<number | null>(null) });

@Component({
  selector: 'guideline-form-page',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    FormFrameDirective,
    FormListComponent,
    FormListItemDirective,
    FormPageComponent,
    FormSectionComponent,
    PicklineAmountComponent,
    PicklineInputComponent,
    ReactiveFormsModule,
    ValidationFieldDirective,
  ],
  templateUrl: './form-page.guideline.html',
})
export default class FormPageGuideline {
  protected readonly form = new FormGroup({ title: new FormControl('', Validators.required), costs: new FormRows(newCost, [undefined]) });
  protected readonly save = async () => sampleNotes[0]!;
  protected readonly doneLink = ({ id }: { id: number }) => `/guideline/view?id=${id}`;
}
