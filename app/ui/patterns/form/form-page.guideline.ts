/*
 * Shows a form page that adds a note, with a title and a list of costs, and needs no host. The
 * page gets texts for adding alone, and saving hands back a sample note whose id completes the
 * link.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { FormRows } from '../../forms/model/form-rows';
import { sampleNotes } from '../list/sample-notes';
import { FormPage } from './form-page';
import { FormPageModule } from './form-page.module';

const newCost = () => new FormGroup({ name: new FormControl('', Validators.required), amount: new FormControl<number | null>(null) });

@Component({
  selector: 'guideline-form-page',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FormPageModule],
  templateUrl: './form-page.guideline.html',
})
export default class FormPageGuideline {
  protected readonly form = new FormGroup({ title: new FormControl('', Validators.required), costs: new FormRows(newCost, [undefined]) });
  /**
   * Ignores what was entered and resolves to the first sample, so the form can be sent without
   * storing anything.
   */
  protected readonly save = async () => sampleNotes[0]!;
  protected readonly page = new FormPage({
    list: { name: 'Notes', link: '/guideline/list' },
    link: ({ id }) => `/guideline/view?id=${id}`,
    add: { heading: 'Add note', hint: 'A title is enough to begin. The rest can follow later.' },
  });
}
