/*
 * Holds the small parts that the messenger's larger views are put together from: avatars, arrow
 * keys for rows, placeholders, the search field, a quoted message and notes above a conversation.
 * Data come in through bindings or attributes, and what the user does goes out through callbacks,
 * so the parts keep little state of their own. What is drawn in many rows uses one-time bindings
 * or plain DOM to spare watchers; changed data show there only when the row is built anew.
 * fileTiles returns template text instead of a component, so that other templates can include it,
 * as messageQuote does.
 */
import type { NgZone } from '@angular/core';
import type { SenderQuote } from '@app/features/messenger/api/conversation-changes';
import type { MessengerContact, ThreadMaintenanceRequest } from '@app/features/messenger/api/message';
import { walkRows as walk } from '@app/features/messenger/api/walk-rows';
import { PropertyRoute, PropertyUnitRoute } from '@app/features/properties/api/property-route';
import { PropertyHelper } from '@app/features/properties/api/property.helper';
import { AvatarInitialsPipe } from '@app/ui/services/text/avatar-initials.pipe';
import '@app/ui/display/avatar/avatar.css';
import '@app/ui/files/list/file-slots.css';
import type { IComponentOptions, IDirective } from 'angular';
import type { FileRow, MessengerRowsService } from './messenger-rows.service';

/**
 * Either field may be missing; the avatar then falls back on the contact's own picture or name.
 */
interface Face {
  initials?: string;
  picture?: string;
}

/** Written once, without a binding: there is one in each row. */
export const messengerAvatar = (): IDirective => ({
  restrict: 'E',
  // Evaluates item a single time while linking, so it must have its value by then: an undefined
  // one throws at item.picture, and a later change isn't drawn.
  link(scope, element, attributes) {
    const item = scope.$eval((attributes['item'] as string).replace('::', '')) as Face & Partial<MessengerContact>;
    // A ready picture goes first, then the tiny size of the contact's avatar. Without either,
    // letters are drawn: the given initials, or those made from the name.
    const picture = item.picture ?? item.avatar?.sizes?.['tiny']?.url;
    const base = document.createElement('span');
    base.className = 'avatar-base';
    base.style.setProperty('--avatar-size', `${attributes['squareSide']}px`);
    const face = document.createElement(picture ? 'img' : 'span');
    face.className = `avatar-nested-full-area ${picture ? 'avatar-image' : 'avatar-text'}`;
    if (picture) Object.assign(face, { src: picture, alt: '', loading: 'lazy' });
    else face.textContent = item.initials ?? AvatarInitialsPipe.transform(item.name);
    // Hidden from screen readers as a whole, so that initials aren't read out.
    base.setAttribute('aria-hidden', 'true');
    base.append(face);
    element.append(base);
  },
});

/** `walk-rows=".row"`: the arrow keys lead from one to the next. */
export const walkRows = (zone: NgZone): IDirective => ({
  restrict: 'A',
  // Outside the zone, key presses don't set off Angular's change detection. The selector is passed
  // as a function, so it can be read when it is needed.
  link: (_scope, element, attributes) => zone.runOutsideAngular(() => walk(element[0]!, () => attributes['walkRows'] as string)),
});
// An arrow function's parameter name may be lost in minifying, so the injector is told here what
// to pass.
walkRows.$inject = ['NgZone'];

/** Stands where rows are about to come. */
export const messengerContentLoader: IComponentOptions = {
  bindings: { single: '@?', isIdle: '<?' },
  template: `
    <div class="messenger-skeleton" aria-busy="{{ !$ctrl.isIdle }}" ng-repeat="line in ::($ctrl.single ? [1] : [1, 2, 3, 4, 5])"><i></i><b></b><span></span></div>
  `,
};

class SearchFieldController {
  static readonly $inject = ['$element'];

  /**
   * Bound one way: typing changes only this copy, and the parent learns of it through change().
   */
  q!: string;
  change!: (typed: { q: string }) => void;

  constructor(private readonly $element: JQLite) {}

  /**
   * The clear button exists only while q has text, so it vanishes with this click. Moving the
   * focus to the input keeps keyboard users in the field.
   */
  clearSearch(): void {
    this.q = '';
    this.$element.find('input')[0]!.focus();
    // ng-change answers to input by the user, not to a model set from code, so the parent has to
    // be told here.
    this.change({ q: '' });
  }
}

/**
 * Typing reports 500 ms after the last key. Enter commits the pending text at once, which runs
 * ng-change, and then ng-submit reports the same text again, so change() must bear a repeated q.
 */
export const searchField: IComponentOptions = {
  bindings: { q: '<', change: '&' },
  controller: SearchFieldController,
  template: `
    <form role="search" aria-label="{{ ::('chat.conversation' | trans) }}" ng-submit="$ctrl.change({ q: $ctrl.q })">
      <i aria-hidden="true" class="ri-search-line"></i>
      <input
        id="js-search-clients"
        type="search"
        autocomplete="off"
        enterkeyhint="search"
        data-test="search"
        aria-label="{{ ::('chat.search' | trans) }}"
        placeholder="{{ ::('chat.search' | trans) }}"
        ng-model="$ctrl.q"
        ng-model-options="{ debounce: 500 }"
        ng-change="$ctrl.change({ q: $ctrl.q })"
      />
      <button
        ng-if="$ctrl.q"
        type="button"
        class="m-button-icon sm neutral no-background ri-close-line"
        data-test="clear-search"
        title="{{ ::('chat.clear' | trans) }}"
        aria-label="{{ ::('chat.clear' | trans) }}"
        ng-click="$ctrl.clearSearch()"
      ></button>
    </form>
  `,
};

/** Tiles that open a file each: `files` names them in the scope around. */
export const fileTiles = (files: string): string => `
  <div class="message-files" ng-if="::(${files}.length > 0)">
    <a
      class="file-base"
      ng-repeat="file in ::${files}"
      ng-href="{{ ::file.address }}"
      target="_blank"
      rel="noopener noreferrer"
      data-test="file"
      data-file="{{ ::file.id }}"
    >
      <span class="file-icon"
        ><img ng-if="::file.picture" alt="" loading="lazy" ng-src="{{ ::file.picture }}" /><i
          ng-if="::!file.picture"
          aria-hidden="true"
          class="{{ ::file.icon }}"
        ></i></span
      ><span class="file-name">{{ ::file.name }}</span>
    </a>
  </div>
`;

/** The message that is being answered or edited. */
export const messageQuote: IComponentOptions = {
  bindings: { contextData: '<', remove: '&' },
  controller: class {
    static readonly $inject = ['MessengerRowsService'];

    contextData!: SenderQuote;
    name = '';
    text = '';
    files: readonly FileRow[] = [];

    constructor(private readonly messengerRowsService: MessengerRowsService) {}

    /**
     * Runs before the template is first drawn and whenever contextData is replaced by another
     * object. A change inside the same object isn't noticed by a one-way binding.
     */
    $onChanges(): void {
      const { isEdit, message } = this.contextData;
      const { files, quote, quoted } = this.messengerRowsService.quoteOf(message);
      this.name = quoted;
      this.text = quote;
      // Those of a message stay as they are while its text is changed.
      this.files = isEdit ? [] : files;
    }
  },
  template: `
    <blockquote class="message-quote">
      <p>
        <span data-test="action-title">{{ ($ctrl.contextData.isEdit ? 'chat.quote.edit' : 'chat.quote.reply') | trans }}</span>
        <b ng-if="!$ctrl.contextData.isEdit">{{ $ctrl.name }}</b>
      </p>
      <span>{{ $ctrl.text }}</span>
      ${fileTiles('$ctrl.files')}
    </blockquote>
    <button
      type="button"
      class="m-button-icon sm neutral no-background ri-close-line"
      data-test="cancel"
      title="{{ ::('chat.quote.remove' | trans) }}"
      aria-label="{{ ::('chat.quote.remove' | trans) }}"
      ng-click="$ctrl.remove()"
    ></button>
  `,
};

/** Of which home a request is. Where the user may open it, its names are links. */
export const messagesListWorkorderInfo: IComponentOptions = {
  bindings: { workorder: '<' },
  controller: class {
    workorder!: ThreadMaintenanceRequest;
    /**
     * An empty address means that the name is drawn as plain text instead of a link.
     */
    places: { name: string; address: string }[] = [];

    /**
     * Builds the list anew from the request. Property 3 with unit 4 gives two places, each with an
     * address; a property without an id gives names only.
     */
    $onChanges(): void {
      const { property, property_unit: unit } = this.workorder;
      this.places = [{ name: property.name, address: property.id ? PropertyRoute.View(property.id) : '' }];
      // Without a name for the unit the property stands alone. Reading unit!.id below relies on a
      // name being given only where there is a unit.
      const name = PropertyHelper.getSwimlaneName(true, property, unit?.name);
      if (name) this.places.push({ name, address: property.id ? PropertyUnitRoute.View(property.id, unit!.id) : '' });
    }
  },
  template: `<span data-test="property"
    ><span ng-repeat="place in $ctrl.places"
      ><a ng-if="place.address" router-link="{{ place.address }}">{{ place.name }}</a
      ><span ng-if="!place.address">{{ place.name }}</span
      >{{ $last ? '' : ', ' }}</span
    ></span
  >`,
};

/**
 * The key is written into the template as a quoted literal when the component is defined, not
 * bound later. It therefore has to be a fixed key without quotes in it.
 */
const greeting = (text: string): IComponentOptions => ({
  template: `<h2>{{ ::('general.welcome' | trans) }}</h2><p>{{ ::('${text}' | trans) }}</p>`,
});

/** Greets above the first message. */
export const messagesListConnectedInfo = greeting('chat.connected');

/** The same where somebody offers to do a job. */
export const messagesListBidInfo = greeting('chat.bid');
