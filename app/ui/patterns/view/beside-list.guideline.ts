/*
 * Shows a list of sample notes with the page of one note at its side. Both halves get their data
 * from the sample module. A click stores an id, the fallback to the first loaded row fills in
 * until then, and the result goes down as an input that the page of the note reads as a signal.
 */
import { ChangeDetectionStrategy, Component, computed, input, signal } from '@angular/core';
import { delay, of } from 'rxjs';
import { BtnDefaultDirective } from '../../buttons/btn-default.directive';
import { PanelMainBodyPaddingDirective } from '../../panels/panel-padding';
import { CurrencyFormatPipe } from '../../services/currency/currency-format.pipe';
import { ListPage } from '../list/list-page';
import { ListPageModule } from '../list/list-page.module';
import { findSampleNotes, sampleNotes } from '../list/sample-notes';
import { ViewPage } from './view-page';
import { ViewPageModule } from './view-page.module';

/** As a page of its own, it would take the id from the address. */
@Component({
  selector: 'guideline-note',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CurrencyFormatPipe, PanelMainBodyPaddingDirective, ViewPageModule],
  template: `
    <view-page>
      <ng-template let-note [viewSide]="page">
        <div class="view-summary">
          <h1>{{ note.title }}</h1>
        </div>
      </ng-template>
      <ng-template tab="Costs" tabKey="costs"
        ><div panelMainBodyPadding>{{ page.record()!.amount | currencyFormat }}</div></ng-template
      >
      <ng-template tab="History" tabKey="history"><div panelMainBodyPadding>Nothing has happened yet.</div></ng-template>
    </view-page>
  `,
})
export class GuidelineNoteComponent {
  /**
   * Has to be declared before the page below, whose initializer reads it: class fields are set in
   * order.
   */
  readonly noteId = input<number>();

  protected readonly page = new ViewPage({
    id: this.noteId,
    // The comparison is strict, so the id is made a number first: "3" and 3 both find note 3.
    load: (id) => of(sampleNotes.find((note) => note.id === Number(id))!).pipe(delay(400)),
    kind: 'Note',
    list: { name: 'Notes', link: '/guideline/list' },
    name: ({ title }) => title,
    // Done asks for a button and Edit becomes one by its type. Delete carries a refusal, which
    // keeps it out of the buttons and in the menu.
    actions: () => [
      { label: 'Done', isButton: true },
      { label: 'Edit', link: '/guideline/form-page', type: 'edit' },
      { label: 'Delete', icon: 'ri-delete-bin-line', isDanger: true, refusal: 'It is an example.', type: 'delete' },
    ],
  });
}

/** A record beside its list. */
@Component({
  selector: 'guideline-beside-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, GuidelineNoteComponent, ListPageModule],
  template: `
    <list-rows [texts]="{ empty: 'No notes', failed: 'The notes could not be loaded' }">
      <ng-template let-notes [listRows]="list">
        @for (note of notes; track note.id) {
          <button btn-default type="button" [attr.aria-current]="note.id === shown() || null" (click)="chosen.set(note.id)">
            {{ note.title }}
          </button>
        }
      </ng-template>
    </list-rows>
    @if (shown(); as id) {
      <guideline-note [noteId]="id" />
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: 200px minmax(0, 1fr);
      gap: var(--space-5);
    }

    @media (max-width: 767.98px) {
      :host {
        grid-template-columns: minmax(0, 1fr);
      }
    }

    button {
      width: 100%;
      margin-bottom: var(--space-2);
    }

    [aria-current] {
      border-color: var(--brand);
    }
  `,
})
export default class BesideListGuideline {
  protected readonly list = new ListPage({ appends: true, take: 8, load: findSampleNotes });
  protected readonly chosen = signal<number | undefined>(undefined);
  /**
   * A choice wins over the first row: with rows 4 and 9 it is 4 before a click on 9, and 9 after
   * it. While no rows are loaded it is undefined, and the template makes no note.
   */
  protected readonly shown = computed(() => this.chosen() ?? this.list.items()?.[0]?.id);
}
