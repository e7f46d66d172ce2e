/*
 * Lets a form hold a user's id while the field shows a name. An id that the form writes is looked
 * up for its name, typed text is searched for suggestions, and choosing one of them hands its id
 * to the form. `chosen` ties these paths together: it is set with each name shown for an id and
 * cleared by typing, so on leaving the field it tells a settled choice from loose text.
 */
import { NgComponentOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { JsonApiFilterQuery } from '@app/core/http/json-api-query';
import type { User, UserRecord } from '@app/core/user/user';
import { UserApi } from '@app/core/user/user.api';
import { EMPTY, type Observable, defer, map, tap } from 'rxjs';
import { ImageUrlPipe } from '../../services/media/image-url.pipe';
import { FieldClearComponent } from '../controls/field-clear.component';
import { FieldFrameComponent } from '../controls/field-frame.component';
import { FieldInputDirective } from '../controls/field-input.directive';
import { FieldPopup } from '../controls/field-popup';
import { provideControl } from '../controls/kit-control-base';
import { PicklineLabelDirective } from '../controls/pickline-label.directive';
import { ControlAutocompleteListComponent } from './control-autocomplete-list.component';
import { SuggestControlBase } from './suggest-control-base';
import { UserSearchItemComponent } from './user-search-item.component';

/** One of the users, found by name or e-mail address. The form holds the id. */
@Component({
  selector: 'user-search',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ControlAutocompleteListComponent,
    FieldClearComponent,
    FieldFrameComponent,
    FieldInputDirective,
    ImageUrlPipe,
    NgComponentOutlet,
    ReactiveFormsModule,
  ],
  templateUrl: './suggest-field.html',
  host: { class: 'pkl-form pkl-keystead' },
  hostDirectives: [{ directive: PicklineLabelDirective, inputs: ['label', 'labelStyle'] }],
  providers: [FieldPopup, provideControl(() => UserSearchComponent)],
})
export class UserSearchComponent extends SuggestControlBase<User<string>> {
  protected readonly item = UserSearchItemComponent;
  protected readonly listLabel = $localize`Users`;
  private readonly userApi = inject(UserApi);
  /** Of the user whose id the form holds. */
  private chosen = '';

  /** The form knows the id alone. */
  override writeValue(id: string | null): void {
    // The old name goes first, so it does not stand beside a new id while the lookup is under way.
    this.showName('');
    // Something is run even without an id: `EMPTY` takes the place of an earlier lookup, whose
    // late answer would otherwise bring a name back.
    this.run(id ? this.userApi.getItem(id).pipe(tap(({ name }) => this.showName(name))) : EMPTY);
  }

  /** Somebody is found once chosen. */
  protected override parse(): null {
    return null;
  }

  protected override search(search: string): Observable<User<string>[]> {
    const query = new JsonApiFilterQuery<UserRecord>({ fields: { user: ['name', 'email'] }, filter: { search }, custom: { take: 20 } });
    // `defer` holds the request back until somebody subscribes, and takes a promise as well as an
    // observable.
    return defer(() => this.userApi.getList(query)).pipe(map(({ list }) => list));
  }

  protected override choose({ id, name }: User<string>): Observable<unknown> {
    this.showName(name);
    this.onChange(id);
    return EMPTY;
  }

  protected override onInput(event: Event): void {
    this.chosen = '';
    super.onInput(event);
  }

  /** Whoever has been written in full is chosen. Any other text would only look like a choice. */
  protected override onBlur(): void {
    const text = this.text.value.trim().toLowerCase();
    // Read before the base class handles the blur, so nothing it does to the suggestions can
    // affect the match. Two users of the same name give two matches, and then neither is taken.
    const meant = this.suggestions().filter(({ name, email }) => [name, email].some((each) => each.toLowerCase() === text));
    super.onBlur();
    if (!this.chosen && meant.length === 1) this.onChoose(meant[0]!);
    else super.writeValue(this.chosen);
  }

  private showName(name: string): void {
    // Goes to the base class because this class's own `writeValue` would take the name for an id
    // and look it up.
    this.chosen = name;
    super.writeValue(name);
  }
}
