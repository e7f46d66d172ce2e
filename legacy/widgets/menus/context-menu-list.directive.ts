import type { IDirective } from 'angular';
import '@app/ui/display/menu/menu-content.component.css';

/** Entries of a context menu. Its owner's scope has them as `List`, and hides them by `Hide`. */
export interface ContextMenuEntry {
  value: string;
  title?: string;
  liClass?: string;
  action: () => void;
}

export const contextMenuList = (): IDirective => ({
  restrict: 'E',
  template: `
    <ul class="menu-content context-menu-list {{ ulClass }}" ng-hide="Hide">
      <li ng-repeat="entry in List" class="{{ ::entry.liClass }}">
        <button type="button" class="menu-item w-100" title="{{ ::entry.title }}" data-test="{{ ::entry.title }}" ng-click="entry.action()">
          {{ entry.value }}
        </button>
      </li>
    </ul>
  `,
});
