/*
 * Offers two building blocks for showing a record: an avatar inside a link, and a layout of
 * avatar, title and subtitle filled through slots. The link is drawn by one of two branches,
 * through `ui-state` for a state name or `router-link` for an address, and both hold the same
 * avatar.
 */
import type { IComponentOptions } from 'angular';
import type { AvatarData } from './avatar.component';
import './common-info.css';

class CommonInfoAvatarController {
  item?: AvatarData | null;
  /**
   * Falls back to 70 when missing or 0. The template binds it once, so the width settles at the
   * first digest.
   */
  avatarWidth?: number;
  /**
   * Falls back to `tiny`, since the avatar finds no picture without a size.
   */
  avatarSize?: string;
  stateName?: string;
  stateParams?: object;

  /** Else it is an address. */
  get isState(): boolean {
    // A slash tells them apart: `home.main` is a state, `/guideline` an address. With no name the
    // result is false, so the `router-link` branch is drawn.
    return !!this.stateName && !this.stateName.includes('/');
  }
}

/** An avatar that leads to its record. */
export const commonInfoAvatar: IComponentOptions = {
  bindings: { item: '<?', avatarWidth: '<?', avatarSize: '<?', stateName: '@?', stateParams: '<?' },
  controller: CommonInfoAvatarController,
  template: `
    <a ng-if="$ctrl.isState" ui-state="$ctrl.stateName" ui-state-params="$ctrl.stateParams" title="{{ $ctrl.item.name }}">
      <avatar item="$ctrl.item" width="{{ ::($ctrl.avatarWidth || 70) }}" size="{{ ::($ctrl.avatarSize || 'tiny') }}"></avatar>
    </a>
    <a ng-if="!$ctrl.isState" router-link="{{ $ctrl.stateName }}" title="{{ $ctrl.item.name }}">
      <avatar item="$ctrl.item" width="{{ ::($ctrl.avatarWidth || 70) }}" size="{{ ::($ctrl.avatarSize || 'tiny') }}"></avatar>
    </a>
  `,
};

/** A picture beside a title and a line of detail, or above them with the class "column". */
export const commonInfoMain: IComponentOptions = {
  bindings: { setClass: '<?' },
  transclude: { infoAvatar: '?infoAvatar', infoTitle: '?infoTitle', infoSubtitle: '?infoSubtitle' },
  template: `
    <div class="m-common-info {{ $ctrl.setClass || 'horizontal' }}">
      <div ng-transclude="infoAvatar"></div>
      <div class="info">
        <div class="title text-truncate" ng-transclude="infoTitle"></div>
        <div class="subtitle text-truncate" ng-transclude="infoSubtitle"></div>
      </div>
    </div>
  `,
};
