import type { IComponentOptions, IScope, ITranscludeFunction } from 'angular';
import '@app/ui/modal/frame/modal.component.css';
import './modal-main.component.css';

export interface ModalConfig {
  /** The bar of the footer; else it shows where its content is given. */
  isFooter: boolean;
  /** At the end of the body in place of a bar. */
  footerInside: boolean;
  /** Its buttons keep their own layout. */
  cleanFooter: boolean;
  fullSizeButton: boolean;
  halfSizeButtons: boolean;
  indent: boolean;
  bodyIndent: boolean;
  footerIndent: boolean;
  /** A component in the body fills it as a column, or the block within the component does. */
  componentInside: boolean;
  componentInsideWithInner: boolean;
  fixedHeader: boolean;
  fixedFooter: boolean;
  /** All scrolls, in place of the body. */
  fullWindowScrollable: boolean;
}

export function modalConfig(config: Partial<ModalConfig> = {}, hasFooter = false): ModalConfig {
  const given: ModalConfig = {
    isFooter: hasFooter,
    footerInside: false,
    cleanFooter: false,
    fullSizeButton: false,
    halfSizeButtons: false,
    indent: true,
    bodyIndent: true,
    footerIndent: true,
    componentInside: false,
    componentInsideWithInner: false,
    fixedHeader: true,
    fixedFooter: true,
    fullWindowScrollable: false,
    ...config,
  };
  const fullWindowScrollable = given.fullWindowScrollable || (!given.fixedHeader && !given.fixedFooter);
  return { ...given, fullWindowScrollable, ...(given.footerInside && { isFooter: false, fixedHeader: true }) };
}

/** Scopes within a dialog have it. */
export interface DialogScope extends IScope {
  closeDialog?: (result?: boolean) => void;
}

class ModalMainController {
  static readonly $inject = ['$element', '$scope', '$transclude'];

  config?: Partial<ModalConfig>;
  modalConfig!: ModalConfig;
  readonly close = (this.$scope.$parent as DialogScope).closeDialog;

  constructor(
    private readonly $element: JQLite,
    private readonly $scope: IScope,
    private readonly $transclude: ITranscludeFunction,
  ) {}

  $onChanges(): void {
    this.modalConfig = modalConfig(this.config, this.$transclude.isSlotFilled('modalFooter'));
  }

  $postLink(): void {
    this.$element.addClass('u-flex--flex');
  }
}

/** The frame of legacy dialogs. */
export const modalMain: IComponentOptions = {
  bindings: { config: '<?', setClass: '@?' },
  transclude: { modalTitle: '?modalTitle', modalBody: '?modalBody', modalFooter: '?modalFooter' },
  controller: ModalMainController,
  template: `
    <div class="m-modal modal-main {{ ::$ctrl.setClass }}" ng-class="$ctrl.modalConfig">
      <header class="modal-header">
        <button
          ng-if="::$ctrl.close"
          type="button"
          class="modal-btn-close m-button-icon neutral no-background sm ri-close-line"
          title="{{ ::('general.close' | trans) }}"
          aria-label="{{ ::('general.close' | trans) }}"
          ng-click="$ctrl.close()"
        ></button>
        <div class="modal-title" ng-transclude="modalTitle"></div>
      </header>
      <div class="modal-body">
        <div class="modal-content" ng-transclude="modalBody"></div>
        <footer class="modal-footer" ng-if="$ctrl.modalConfig.footerInside" ng-transclude="modalFooter"></footer>
      </div>
      <footer class="modal-footer" ng-if="$ctrl.modalConfig.isFooter" ng-transclude="modalFooter"></footer>
    </div>
  `,
};
