/*
 * Lets staff choose a library file for each picture of one block and saves the choices under the
 * "media" key. The form holds nothing but file ids. The files input turns an id into the name in
 * the list, the address of the preview and, on saving, the entry that is stored. As in other
 * settings forms, the stored values are handed over separately from the controls, and saved tells
 * the parent to load again.
 */
import { ChangeDetectionStrategy, Component, type OnInit, computed, inject, input, output } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { SettingsFormComponent } from '@app/ui/patterns/form/settings-form.component';
import type { CompanyMediaFile, MediaEntry } from '../api/company-configuration';
import { fitsMedia, type mediaBlocks } from '../api/company-fields';
import { CompanyApi } from '../api/company.api';

/** Chooses a file of the library for each picture. */
@Component({
  selector: 'company-media-block',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule, SettingsFormComponent, SettingsModule],
  template: `
    <form settingsForm [formGroup]="form" [send]="save" [stored]="stored()" (sent)="saved.emit()">
      <settings-fieldset-title>{{ block().title }}</settings-fieldset-title>
      <div class="grid-form">
        @for (key of keys; track key) {
          <div class="picture">
            @if (addressOf(key); as address) {
              <img alt="" [src]="address" />
            }
            <pickline-select
              allowClear
              validationField
              [attr.data-test]="key"
              [formControl]="form.controls[key]!"
              [label]="block().keys[key]!"
              [options]="options()[key]!"
            />
          </div>
        }
      </div>
    </form>
  `,
  styles: `
    .picture {
      display: grid;
      grid-template-columns: 44px minmax(0, 1fr);
      gap: var(--space-4);
      align-items: center;
    }

    img {
      max-width: 44px;
      max-height: 44px;
    }

    pickline-select {
      grid-column: 2;
    }
  `,
})
export class CompanyMediaBlockComponent implements OnInit {
  readonly block = input.required<(typeof mediaBlocks)[number]>();
  readonly company = input.required<string>();
  readonly files = input.required<readonly CompanyMediaFile[]>();
  readonly media = input.required<Readonly<Record<string, MediaEntry | null>>>();
  readonly saved = output();

  private readonly companyApi = inject(CompanyApi);

  protected keys: string[] = [];
  /**
   * Null stands for a picture that has no file, be it never chosen or cleared.
   */
  protected readonly form = new FormGroup<Record<string, FormControl<number | null>>>({});
  /** Whatever was chosen before stays in the list. */
  protected readonly options = computed(() =>
    Object.fromEntries(
      Object.keys(this.block().keys).map((key) => {
        // The second condition keeps the stored file in the list even if it doesn't fit the
        // picture. Without it the select would hold an id that none of its options has.
        const fitting = this.files().filter(({ id, is_drawing }) => fitsMedia(key, is_drawing) || id === this.media()[key]?.file_id);
        return [key, fitting.map((file) => ({ key: file.id, value: file.name }))];
      }),
    ),
  );
  /**
   * Reduces each stored entry to its file id, the form in which the controls hold it. A picture
   * without an entry gives null.
   */
  protected readonly stored = computed(() =>
    Object.fromEntries(Object.keys(this.block().keys).map((key) => [key, this.media()[key]?.file_id ?? null])),
  );

  /**
   * The block is a required input and can be read from here on, not in a field initializer.
   */
  ngOnInit(): void {
    this.keys = Object.keys(this.block().keys);
    for (const key of this.keys) this.form.addControl(key, new FormControl<number | null>(null), { emitEvent: false });
  }

  /**
   * Reads the control and not the stored entry, so the preview follows a choice before it is
   * saved. With no file for the id the answer is undefined, and the template leaves the image out.
   */
  protected addressOf(key: string): string | undefined {
    return this.files().find(({ id }) => id === this.form.controls[key]?.value)?.file_url;
  }

  /** Other pictures may have been chosen meanwhile: they stay. */
  protected readonly save = (entered: Partial<Record<string, number | null>>) => {
    // Looks up the whole file, since the stored entry needs its address beside the id. An id that
    // is null, or that no file has, gives null.
    const changes = Object.entries(entered).map(([key, id]) => [key, this.files().find((file) => file.id === id) ?? null] as const);
    // The changes are spread over what the host holds now. If that is a logo and an icon, and a
    // new logo with id 7 was entered alone, the logo becomes the entry for file 7 and the icon
    // stays. A cleared picture is sent as null under its key instead of being left out, as the old
    // entry would otherwise survive the spread.
    return this.companyApi.changeConfig<object>(this.company(), 'media', (held) => ({
      ...held,
      ...Object.fromEntries(changes.map(([key, file]) => [key, file && { file_id: file.id, file_url: file.file_url }])),
    }));
  };
}
