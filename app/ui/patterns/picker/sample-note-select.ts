/*
 * Shows a picker over 5000 notes held in memory. `SampleNoteSelectComponent` inherits the
 * searching, paging and choosing from `Picker` and gives it an api that filters and cuts the
 * `notes` array. Both calls of the api go through `sampleHost`, so its delay and its failure hold
 * for lists and single notes alike. `SampleNoteCreateDirective` adds to the same array, and the
 * next request finds the new note there.
 */
import { ChangeDetectionStrategy, Component, Directive, inject } from '@angular/core';
import type { Model } from '@app/core/http/api-record';
import { map, timer } from 'rxjs';
import { CONTROL_SELECT } from '../../forms/select/select-tokens';
import { PaginationHelper } from '../../lists/pagination/pagination.helper';
import { offerCreation } from './offer-creation';
import { Picker, type PickerApi } from './picker';
import { PickerFieldComponent } from './picker-field.component';

interface SampleRecord {
  type: 'note';
  attributes: { title: string; place: string };
  filters: { search: string; place: string };
}

const titles = ['Boiler', 'Front door', 'Garden fence', 'Kitchen tap', 'Smoke alarm'];
/**
 * Ids run from "1" to "5000", and the number in a title goes up after each round of five. Index 7
 * has id "8" and is "Garden fence 2", the only note on the roof.
 */
const notes: Model<SampleRecord>[] = Array.from({ length: 5000 }, (_, index) => ({
  id: String(index + 1),
  title: `${titles[index % titles.length]} ${Math.ceil((index + 1) / titles.length)}`,
  place: index === 7 ? 'Roof' : 'Cellar',
}));

/** Stands in for a host, which may be slow or away. */
export const sampleHost = {
  delay: 300,
  isAway: false,

  answer<Answer>(find: () => Answer) {
    // The delay is read when the request is made, `isAway` only when the timer fires: a change of
    // `isAway` still reaches an answer that is under way.
    return timer(this.delay).pipe(
      map(() => {
        if (this.isAway) throw new Error('Away');
        return find();
      }),
    );
  },
};

const sampleApi: PickerApi<SampleRecord> = {
  // Keys of options are numbers, ids of notes are strings: without `String` nothing would match.
  getItem: (id) => sampleHost.answer(() => notes.find((note) => note.id === String(id))!),
  getList: ({ filter, custom }) =>
    sampleHost.answer(() => {
      const { search, place } = filter ?? {};
      // Without a place or a search every note passes, since each title includes the empty string.
      const found = notes.filter(
        (note) => (!place || note.place === place) && note.title.toLowerCase().includes((search ?? '').toLowerCase()),
      );
      const page = PaginationHelper.createPagination(found, custom?.page ?? 1, custom?.take);
      const list = PaginationHelper.paginate(found, page);
      return { list, pagination: { ...page, count: list.length, total_pages: Math.ceil(found.length / page.per_page) } };
    }),
};

@Component({
  selector: 'sample-note-select',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PickerFieldComponent],
  template: '<picker-field [picker]="this" />',
  providers: [{ provide: CONTROL_SELECT, useExisting: SampleNoteSelectComponent }],
})
export class SampleNoteSelectComponent extends Picker<SampleRecord> {
  protected readonly api = sampleApi;

  protected toOption({ title, place }: Model<SampleRecord>) {
    return { value: title, note: place };
  }
}

/** Offers to create a note, which is then chosen. */
@Directive({ selector: '[sampleNoteCreate]' })
export class SampleNoteCreateDirective {
  constructor() {
    // `self` takes the select of the very element that bears the directive, not that of a parent.
    offerCreation(inject(CONTROL_SELECT, { self: true }), {
      text: () => 'Create note',
      isOffered: () => true,
      // `push` returns the new length, which is also the id of the new note: the first one gets
      // "5001" and 5001 comes back. That holds as long as nothing is taken out of `notes`.
      create: async () => notes.push({ id: String(notes.length + 1), title: `New note ${notes.length + 1}`, place: 'Garden' }),
    });
  }
}
