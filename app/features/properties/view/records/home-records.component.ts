/*
 * Lists the records of one kind as cards and runs adding, editing and deleting for them. What
 * differs between kinds, such as texts, limit, form and list key, comes from the kind input, while
 * records and the save callback come from the host. Nothing is changed locally: a dialog or a
 * confirmation leads to a change object, send passes it to save, and the cards follow once the
 * host supplies new records.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, computed, inject, input } from '@angular/core';
import type { ListChanges } from '@app/core/http/list-changes';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { LinkAddDirective } from '@app/ui/buttons/link-add.directive';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import type { Fact } from '@app/ui/patterns/view/facts.component';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import type { FileRecord } from '@app/ui/services/media/file-record';
import type { HomeRecord } from '../../api/home-records';
import { PanelMainPlaceholderComponent } from '@app/ui/panels/panel-main-placeholder.component';
import { UnitPanelViewDetailsComponent } from '../panels/unit-panel-view-details.component';
import type { RecordFormat, RecordKind } from './record-kind';
import { UnitSpecsCardComponent } from './unit-specs-card.component';

/** The paints, doors or insurances of a home: each can be added, changed and deleted. */
@Component({
  selector: 'home-records',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    LinkAddDirective,
    PermissionTooltipDirective,
    PanelMainPlaceholderComponent,
    UnitPanelViewDetailsComponent,
    UnitSpecsCardComponent,
  ],
  templateUrl: './home-records.component.html',
  styles: `
    .cards {
      display: grid;
      gap: var(--space-3);
    }
  `,
})
export class HomeRecordsComponent<Item extends HomeRecord> {
  readonly kind = input.required<RecordKind<Item>>();
  readonly records = input.required<readonly Item[]>();
  readonly currency = input('');
  readonly isUnit = input(false, { transform: booleanAttribute });
  /** Stand behind the details of each. */
  readonly more = input<(item: Item) => Fact[]>(() => []);
  /** Is done once the page shows what has been saved. */
  readonly save = input.required<(changes: object) => Promise<unknown>>();

  private readonly confirmAction = inject(ConfirmActionService);
  private readonly currencyService = inject(CurrencyService);
  private readonly dateFormatService = inject(DateFormatService);
  private readonly dialogAction = inject(DialogActionService);

  protected readonly right = { section: PermissionSection.Properties, action: PermissionAction.Edit };
  /**
   * False for a kind without a form and once the limit is reached: with a limit of 5, four records
   * allow another and five do not.
   */
  protected readonly mayAdd = computed(() => !!this.kind().form && this.records().length < this.kind().most);
  /**
   * Recomputed when an input it reads changes, so the host must replace the records array rather
   * than alter it in place.
   */
  protected readonly cards = computed(() => {
    const { details, summary, test, title } = this.kind();
    // Null and empty dates pass through unformatted. An amount of 0 is still formatted, as just
    // null or undefined gives null.
    const format: RecordFormat = {
      date: (value) => value && this.dateFormatService.format(value, 'date'),
      amount: (value) => (value == null ? null : this.currencyService.getAmount(value, this.currency())),
    };
    // Facts of the kind come first, then those from the host. Files are read by a cast, since not
    // every kind has them.
    return this.records().map((item, position) => ({
      item,
      title: title(item, position),
      summary: summary(item, format),
      details: [...(details?.(item, format) ?? []), ...this.more()(item)],
      files: (item as { files?: FileRecord[] }).files,
      test: test(item),
    }));
  });

  /**
   * Without an item this adds. It must not run for a kind that lacks a form, as the form is
   * asserted to exist.
   */
  protected async edit(item?: Item): Promise<void> {
    // Looks the item up by reference, so it has to be the object from records; a copy would yield
    // -1. A new one gets the next index, 2 after two records.
    const position = item ? this.records().indexOf(item) : this.records().length;
    await this.dialogAction.run(this.kind().form!(), {
      item,
      position,
      currency: this.currency(),
      isUnit: this.isUnit(),
      save: (changes) => this.send(changes),
    });
  }

  protected async delete({ id }: Item): Promise<void> {
    await this.confirmAction.run({
      title: $localize`You're about to delete this record`,
      description: $localize`Are you sure you want to delete it? This action can not be undone.`,
      btnCancelTitle: $localize`Cancel`,
      btnConfirmTitle: $localize`Delete`,
      // Removal names ids under the list key: deleting paint 4 sends paints with removed [4].
      send: () => this.send({ [this.kind().key]: { removed: [id] } satisfies ListChanges }),
    });
  }

  /**
   * Drops the answer of save and reports plain success; a rejected save rejects here too.
   */
  private async send(changes: object): Promise<true> {
    await this.save()(changes);
    return true;
  }
}
