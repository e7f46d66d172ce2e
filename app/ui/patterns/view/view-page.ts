import { type Signal, computed, effect, inject, untracked } from '@angular/core';
import { UIRouter } from '@uirouter/core';
import { routeParamSignal } from '../../forms/model/route-param-signal';
import { isSameValue } from '../../services/is-same-value';
import type { Action } from '../actions/action-menu.component';
import { type Place, type RecordOptions, RecordPage } from '../record/record-page';

type Dialogs<Item> = Record<string, (item: Item) => unknown>;

export interface ViewOptions<Item> extends RecordOptions<Item> {
  /** "Property". Nothing is known of it while it loads. */
  kind: string | ((item?: Item) => string);
  /** Where it belongs. What that is may be told by the record, such as the house of a unit. */
  list: Place | ((item?: Item) => Place);
  /** What names this one, for the trail and the document's title. */
  name: (item: Item) => string | null | undefined;
  actions?: (item: Item) => readonly Action[];
  /**
   * What the address asks for once, by dynamic parameters of the state: "?after_add=1" opens the dialog `after_add`. Once that has resolved
   * with true, the record is read again.
   */
  dialogs?: Dialogs<Item>;
}

/**
 * A record as `<view-page>` shows it. For a component's field:
 *
 *     protected readonly page = new ViewPage({
 *       load: (id) => this.noteApi.getItem(id),
 *       kind: $localize`Note`,
 *       list: noteList,
 *       name: (note) => note.title,
 *       actions: (note) => this.noteActionService.actionsFor(note),
 *     });
 */
export class ViewPage<Item> extends RecordPage<Item> {
  private readonly place: Signal<Place>;
  readonly kind: Signal<string>;
  readonly name: Signal<string | null | undefined>;
  readonly actions: Signal<readonly Action[]>;

  constructor({ kind, list, name, actions, dialogs, ...options }: ViewOptions<Item>) {
    super(options);
    const tell = <Part>(read?: (item: Item) => Part) => {
      const item = this.record();
      return item && read?.(item);
    };
    this.place = computed(() => (typeof list === 'function' ? list(this.record()) : list), { equal: isSameValue });
    this.kind = computed(() => (typeof kind === 'string' ? kind : kind(this.record())));
    this.name = computed(() => tell(name));
    this.actions = computed(() => (tell(actions) ?? []).map((action) => (action.type === 'delete' ? this.ending(action) : action)));
    if (dialogs) openFromAddress(this, dialogs);
  }

  get list(): Place {
    return this.place();
  }

  /** Once it is deleted, the page closes. Beside a list, the next record takes its place. */
  private ending({ run, ...action }: Action): Action {
    if (!run) return action;
    const end = async () => {
      this.isEnding.set(true);
      let isDeleted: unknown;
      try {
        return (isDeleted = await run());
      } finally {
        this.isEnding.set(isDeleted === true && !this.isBeside());
      }
    };
    return { ...action, run: end };
  }
}

function openFromAddress<Item>(page: ViewPage<Item>, dialogs: Dialogs<Item>): void {
  const { globals, stateService } = inject(UIRouter);
  const asked = Object.keys(dialogs).map((name) => ({ name, isAsked: routeParamSignal<unknown>(name) }));
  effect(() => {
    const item = page.record();
    if (!item || page.isBeside()) return;
    const state = globals.$current;
    const missing = asked.find(({ name }) => !state.parameter(name)?.dynamic);
    if (missing) throw new Error(`[ViewPage]: The state "${state.name}" has no dynamic parameter "${missing.name}".`);
    // The signal hears a moment later that it has been taken out of the address.
    const first = asked.find(({ name, isAsked }) => isAsked() != null && globals.params[name] != null);
    if (first) untracked(() => void open(first.name, item));
  });

  async function open(name: string, item: Item): Promise<void> {
    await stateService.go('.', { [name]: null }, { location: 'replace' });
    if ((await dialogs[name]!(item)) === true) page.reload();
  }
}
