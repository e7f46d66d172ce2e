/** The live element and the markup below it are the same text. */
export interface Example {
  /**
   * AngularJS markup that the page compiles under its own controller, so `$ctrl.people` or
   * `$ctrl.report(...)` must be members there; a name the controller doesn't declare, such as
   * `$ctrl.isClosed`, comes into being when an expression first assigns it. The overview component
   * stores the text in the template cache and hands its id to `dynamic-content`. It also prints
   * the same text inside `code`, where AngularJS doesn't interpolate the printed braces again.
   * Indentation and line breaks written here are thus part of what is printed.
   */
  template: string;
  /** Over the whole row. */
  isWide?: boolean;
}

/**
 * One headed group of the page. Its place in `sections` and the place of an example within it make
 * the id of that example: the first one of the second section becomes `example-1-0`. The ids are
 * worked out when the page's controller is made, so a group can be moved or inserted without other
 * changes.
 */
export interface Section {
  /**
   * Printed as it stands, not looked up as a translation key, and bound once, so a later change
   * would not show.
   */
  title: string;
  /**
   * In the order of display. The overview component spreads each into a new object with its id, so
   * neither the ids nor the marks that `ng-repeat` leaves on objects get onto these shared ones.
   */
  examples: Example[];
}

/**
 * Wraps an expression in interpolation braces, for filters whose result is shown as text:
 * `$ctrl.moment | timePassed` becomes `{{ $ctrl.moment | timePassed }}`. The expression goes in
 * unescaped. Literal keys need their own quotes within it, since `'general.loading'` is a string
 * while a bare name would be read from the scope. AngularJS prints undefined or null as nothing
 * and an array as JSON, so an example with such a result may look blank or bracketed.
 */
const text = (expression: string): Example => ({ template: `{{ ${expression} }}` });

/**
 * Shown from top to bottom. The examples share one controller and its `reports`: entries of both
 * dots menus and of the context menu write to `menu`, and the output under the second menu shows
 * the last one. The two `dots` need different indexes, as the service that opens them keeps its
 * state by that key. Context menu entries reach their list as `List` on the scope, set by
 * `ng-init`. In the filter example the input writes to `$root.filters`, while the list reads
 * `$ctrl.filter`, which changes when the page hears `pagingFilterUpdated`.
 */
export const sections: Section[] = [
  {
    title: 'Texts, dates and lists',
    examples: [
      text(`'general.loading' | trans`),
      text(`'no.such.text' | transOrEmpty`),
      text(`'general.filter' | transAsArray`),
      text(`$root.auth | transUserRole`),
      text(`undefined | publicSiteUrl`),
      text(`$ctrl.moment | timePassed`),
      text(`$ctrl.moment | dateFormat: 'date'`),
      text(`$ctrl.moment | convertByTimezone: 'lll'`),
      text(`$ctrl.moment | messageDayMonth`),
      { template: `<p ng-bind-html="'<b>Bold</b>, without <script>scripts</script>' | bindHtml"></p>` },
    ],
  },
  {
    title: 'People',
    examples: [
      { template: `<avatar item="$ctrl.people[0]" width="64" size="tiny"></avatar>` },
      {
        template: `<button type="button" class="m-button sm" ng-click="$ctrl.changePicture()">Change the picture</button>`,
      },
      { template: `<common-info-avatar item="$ctrl.people[1]" state-name="home.main"></common-info-avatar>` },
      {
        template: `<common-info-avatar item="$ctrl.people[2]" avatar-width="48" state-name="/guideline"></common-info-avatar>`,
      },
      {
        template: `<common-info-main>
  <info-avatar><avatar item="$ctrl.people[2]" width="48"></avatar></info-avatar>
  <info-title>{{ $ctrl.people[2].name }}</info-title>
  <info-subtitle>{{ $ctrl.people[2].city }}</info-subtitle>
</common-info-main>`,
      },
    ],
  },
  {
    title: 'Empty and loading',
    examples: [
      {
        isWide: true,
        template: `<placeholder columns="3" background="white">
  <heading>No messages yet</heading>
  <description>Write the first one.</description>
  <actions><button type="button" class="m-button">New message</button></actions>
</placeholder>`,
      },
      { isWide: true, template: `<placeholder-no-search background="default"></placeholder-no-search>` },
      {
        isWide: true,
        template: `<custom-placeholder ng-if="!$ctrl.isClosed" set-class="warning" icon="ri-error-warning-line" close-action="$ctrl.isClosed = true">
  <heading>This conversation is closed</heading>
  <description>Nobody can answer any more.</description>
</custom-placeholder>`,
      },
      {
        template: `<div style="display: flex; height: 90px">
  <custom-scroll><p ng-repeat="person in $ctrl.people">{{ person.name }} lives in {{ person.city }}, not far from the river.</p></custom-scroll>
</div>`,
      },
      { template: `<img imageonload width="48" alt="" src="/images/shared/flags/fr.svg" />` },
      { template: `<loading-skeleton width="'180px'" height="'20px'"></loading-skeleton>` },
    ],
  },
  {
    title: 'Menus and tooltips',
    examples: [
      {
        template: `<dots index="1" set-class="sm" set-title="'First menu'">
  <button type="button" ng-click="$ctrl.report('menu', 'Edit')">Edit</button>
  <button type="button" ng-click="$ctrl.report('menu', 'Delete')">Delete</button>
</dots>`,
      },
      {
        template: `<dots index="2" set-class="sm" set-title="'Second menu'">
  <button type="button" ng-click="$ctrl.report('menu', 'Archive')">Archive</button>
</dots>
<output>{{ $ctrl.reports.menu }}</output>`,
      },
      {
        template: `<tooltip-wrapper direction="right" size="120">
  <trigger><button type="button" class="m-button neutral transparent sm">Point at me</button></trigger>
  <content>It explains the button.</content>
</tooltip-wrapper>`,
      },
      {
        template: `<div ng-init="List = $ctrl.entries"><context-menu-list></context-menu-list></div>`,
      },
    ],
  },
  {
    title: 'Periods',
    examples: [
      {
        isWide: true,
        template: `<custom-pickline-date-range-wrapper date="$ctrl.period" change="$ctrl.report('period', { date: date, range: range })">
</custom-pickline-date-range-wrapper>
<output>{{ $ctrl.reports.period }}</output>`,
      },
      {
        isWide: true,
        template: `<custom-pickline-date-presets date="$ctrl.period" change="$ctrl.report('preset', id)"></custom-pickline-date-presets>
<output>{{ $ctrl.reports.preset }}</output>`,
      },
    ],
  },
  {
    title: 'Files',
    examples: [
      { isWide: true, template: `<file-uploader name="picture" options="{ fileType: 2 }"></file-uploader>` },
      {
        isWide: true,
        template: `<file-uploader name="attachments" options="{ fileType: 1, multiple: true, maxCount: 5 }"></file-uploader>`,
      },
    ],
  },
  {
    title: 'Forms',
    examples: [
      {
        isWide: true,
        template: `<form name="form" form-custom novalidate ng-submit="$ctrl.refuse()">
  <p class="form-error" ng-if="form_error_title" role="alert">{{ form_error_title }}</p>
  <sample-field name="email" label="Email" model="$ctrl.email" placeholder="name@example.com"></sample-field>
  <button type="submit" class="m-button">Send, and be refused</button>
  <button type="button" class="m-button neutral transparent" ng-click="$ctrl.accept()">Send well</button>
</form>`,
      },
    ],
  },
  {
    title: 'Fields',
    examples: [
      {
        isWide: true,
        template: `<button type="button" class="m-button sm" ng-click="$ctrl.isWriting = true">Write</button>
<label ng-if="$ctrl.isWriting" class="pkl-form pkl-keystead m-t-15" autofocus prevent-scroll="true">
  <span class="pkl-label">Note</span>
  <span class="pkl-box"><input class="pkl-input" ng-model="$ctrl.note" async-change="$ctrl.report('note', $ctrl.note)" /></span>
</label>
<output>{{ $ctrl.reports.note }}</output>`,
      },
    ],
  },
  {
    title: 'Filter',
    examples: [
      {
        isWide: true,
        template: `<btn-filter set-class="sm" set-filter="$root.filters"></btn-filter>
<filter-panel>
  <label class="pkl-form pkl-keystead"><span class="pkl-label">City</span>
    <span class="pkl-box"><input class="pkl-input" ng-model="$root.filters.city" /></span>
  </label>
</filter-panel>
<ul class="m-t-15"><li ng-repeat="person in $ctrl.people | filter: { city: $ctrl.filter.city }">{{ person.name }}, {{ person.city }}</li></ul>`,
      },
    ],
  },
  {
    title: 'Dialogs',
    examples: [
      {
        template: `<button type="button" class="m-button" ng-click="$ctrl.ask()">Ask</button>
<output>{{ $ctrl.reports.answer }}</output>`,
      },
      {
        isWide: true,
        template: `<modal-main config="{ halfSizeButtons: true }">
  <modal-title>Delete the message?</modal-title>
  <modal-body>Nobody will see it any more.</modal-body>
  <modal-footer>
    <button type="button" class="m-button neutral transparent">Cancel</button>
    <button type="button" class="m-button danger">Delete</button>
  </modal-footer>
</modal-main>`,
      },
    ],
  },
  {
    title: 'Phones',
    examples: [
      {
        isWide: true,
        template: `<mobile-header>
  <jumbotron-slot>
    <mobile-jumbotron title="Messages" transclude="true" swipe-back="true">
      <btn-back></btn-back>
      <gen2-sidebar-open></gen2-sidebar-open>
    </mobile-jumbotron>
  </jumbotron-slot>
</mobile-header>
<button type="button" class="m-button neutral transparent sm" ng-click="$ctrl.toggleHeader()">Hide or show it</button>`,
      },
      { template: `<btn-back back="true"></btn-back>` },
      { template: `<btn-back cancel="true"></btn-back>` },
      {
        isWide: true,
        template: `<p
  class="touch"
  custom-press
  press-callback="$ctrl.report('touch', 'A long press')"
  custom-swipe
  swipe-callback-left="$ctrl.report('touch', 'To the left')"
  swipe-callback-right="$ctrl.report('touch', 'To the right')"
>{{ $ctrl.reports.touch || 'Hold a finger here, or swipe' }}</p>`,
      },
      {
        template: `<button type="button" class="m-button neutral transparent sm" ng-click="$ctrl.scrollUp()">To the top</button>`,
      },
      {
        template: `<button type="button" class="m-button neutral transparent sm" ng-disabled="!$ctrl.mayRate" ng-click="$ctrl.rate()">
  {{ $ctrl.mayRate ? 'Rate the app' : 'Only in the phone app' }}
</button>`,
      },
    ],
  },
];
