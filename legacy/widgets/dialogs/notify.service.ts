/*
 * Shows an AngularJS notice inside a dialog of the current generation and gives the answer back as
 * a promise. The modal service supplies the host element, into which a template is compiled with a
 * scope of its own. The buttons close the dialog through that scope, and the result of closing
 * settles the promise.
 */
import { LegacyModalComponent } from '@app/ui/modal/legacy-modal.component';
import type { ModalService } from '@app/ui/modal/modal.service';
import type { ICompileService, IPromise, IQService, IRootScopeService } from 'angular';
import type { Translate } from '../texts/text-filters';
import type { DialogScope, ModalConfig } from './modal-main.component';

export interface Notice {
  title?: string;
  /** A text, and never markup. */
  description: string;
}

const TEMPLATE = `
  <modal-main config="config">
    <modal-title ng-if="title" ng-bind="title"></modal-title>
    <modal-body ng-bind="description"></modal-body>
    <modal-footer>
      <button type="button" class="m-button neutral transparent" ng-click="closeDialog()">{{ 'general.cancel' | trans }}</button>
      <button type="button" class="m-button" ng-click="closeDialog(true)">{{ 'general.ok' | trans }}</button>
    </modal-footer>
  </modal-main>
`;

/** The notices of legacy screens. */
export class Notify {
  static readonly $inject = ['$compile', '$q', '$rootScope', 'GEN2ModalService', 'transFilter'];

  constructor(
    private readonly $compile: ICompileService,
    private readonly $q: IQService,
    private readonly $rootScope: IRootScopeService,
    private readonly modalService: ModalService,
    private readonly trans: Translate,
  ) {}

  /** Resolves when the dialog is closed, with whether the user has agreed. While one is open, no second one opens. */
  confirmNew({ title, description }: Notice, config: Partial<ModalConfig> = {}): IPromise<boolean> {
    const modal = this.modalService.open(LegacyModalComponent, {
      id: 'legacy-notice',
      ariaLabel: title ?? this.trans('general.notice'),
      // Runs with the host element and returns the cleanup that destroys the scope, or its
      // watchers would outlive the dialog.
      data: (host) => {
        const scope = this.$rootScope.$new() as DialogScope;
        // This has to come before linking, because the dialog frame reads closeDialog once, when
        // its controller is created. Cancel passes nothing and so closes with false.
        Object.assign(scope, { title, description, config, closeDialog: (result = false) => modal.close(result, true) });
        // The callback puts the content into the host before it is linked.
        this.$compile(TEMPLATE)(scope, (content) => content && host.append(...Array.from(content)));
        return () => scope.$destroy();
      },
    });
    // Closing without a result counts as a refusal.
    return this.$q((resolve) => modal.afterClosed$.subscribe((result) => resolve(!!result)));
  }
}
