/*
 * Adapts the blog and law APIs to the one shape that Picker works with. The filter decides at the
 * time of a request which of the two is asked, and told reduces the records that come back to an
 * id and a title.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import type { Model } from '@app/core/http/api-record';
import { CONTROL_SELECT } from '@app/ui/forms/select/select-tokens';
import { Picker, type PickerApi } from '@app/ui/patterns/picker/picker';
import { PickerFieldComponent } from '@app/ui/patterns/picker/picker-field.component';
import { map } from 'rxjs';
import type { ContentRecord } from '../api/content-type';
import { BlogRedirectType } from '../api/post-types';
import { BlogApi, LawApi } from '../api/content.api';

interface PostRecord {
  type: 'post';
  attributes: { title: string };
  filters: { search: string; kind: BlogRedirectType };
}

/**
 * The name goes before the title. Ids become strings, so 7 turns into "7" and can be compared with
 * the excluded input.
 */
const told = ({ id, name, title }: ContentRecord): Model<PostRecord> => ({ id: String(id), title: String(name ?? title) });

/** A post of the blog, or one about laws: `[filter]="{ kind }"`. */
@Component({
  selector: 'post-select',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PickerFieldComponent],
  template: '<picker-field [picker]="this" />',
  providers: [{ provide: CONTROL_SELECT, useExisting: PostSelectComponent }],
})
export class PostSelectComponent extends Picker<PostRecord> {
  /** The post that leads there. */
  readonly excluded = input<string>();

  /**
   * Both are injected up front, since inject works during construction and not later, when the
   * getter below runs.
   */
  private readonly apis = { [BlogRedirectType.Blog]: inject(BlogApi), [BlogRedirectType.Law]: inject(LawApi) };
  protected readonly api: PickerApi<PostRecord> = {
    // An empty search is left out of the query. The excluded post is taken off the page after it
    // has arrived, so pagination still counts it.
    getList: ({ custom, filter: { search } = {} }, context) =>
      this.posts
        .getList({ ...custom, ...(search && { search }) }, context)
        .pipe(map(({ list, pagination }) => ({ list: list.map(told).filter(({ id }) => id !== this.excluded()), pagination }))),
    getItem: (id, _query, context) => this.posts.getItem(id, context).pipe(map(told)),
  };

  private get posts() {
    return this.apis[this.filter()?.kind ?? BlogRedirectType.Law];
  }

  protected toOption({ title }: Model<PostRecord>) {
    return { value: title };
  }
}
