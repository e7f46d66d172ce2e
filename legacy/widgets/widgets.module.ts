/*
 * Registers the legacy widgets with AngularJS: services, directives, components and filters go
 * into five modules, and a sixth gathers these under one name to depend on. The names given as
 * strings are the contract with templates and injection: the component `btnBack` is written
 * `<btn-back>`, and the filter `trans` is injected as `transFilter`. A string that is renamed here
 * therefore breaks its users without a compile error. Registration merely queues the work;
 * factories run when an injector first needs what they make, so the order of the calls does not
 * matter.
 */
import type { FileUrlService } from '@app/ui/services/media/file-url.service';
import angular from 'angular';
import { servicesModule } from '../core/services.module';
import { convertByTimezoneFilter, dateFormatFilter, messageDayMonthFilter, timePassedFilter } from './dates/date-filters';
import { customPicklineDatePresets } from './dates/date-presets.component';
import { customPicklineDateRangeWrapper } from './dates/date-range-wrapper.component';
import { DateService } from './dates/date.service';
import { modalMain } from './dialogs/modal-main.component';
import { Notify } from './dialogs/notify.service';
import { AuthFilesService } from './files/auth-files.service';
import { fileUploader } from './files/file-uploader.component';
import { FileUploaderService } from './files/file-uploader.service';
import { btnFilter } from './filter/btn-filter.component';
import { CorePagingFilterService } from './filter/core-paging-filter.service';
import { filterPanel } from './filter/filter-panel.component';
import { asyncChange } from './forms/async-change.directive';
import { autofocus } from './forms/autofocus.directive';
import { formCustom } from './forms/form-custom.directive';
import { FormService } from './forms/form.service';
import { AnchorSmoothScrollService } from './gestures/anchor-smooth-scroll.service';
import { customPress } from './gestures/custom-press.directive';
import { customSwipe } from './gestures/custom-swipe.directive';
import { rateUsModule } from './gestures/rate-us.module';
import { btnBack } from './layout/btn-back.component';
import { customScroll } from './layout/custom-scroll.component';
import { mobileHeader } from './layout/mobile-header.component';
import { mobileJumbotron } from './layout/mobile-jumbotron.component';
import { scopePage } from './layout/scope-page.component';
import { appTooltip, appTooltipContent, tooltipWrapper } from './menus/app-tooltip';
import { clickAnywhereButHere } from './menus/click-anywhere-but-here.directive';
import { contextMenuList } from './menus/context-menu-list.directive';
import { DotService } from './menus/dot.service';
import { dots } from './menus/dots.component';
import { avatar } from './people/avatar.component';
import { commonInfoAvatar, commonInfoMain } from './people/common-info';
import { imageonload } from './people/imageonload.directive';
import { customPlaceholder } from './placeholders/custom-placeholder.component';
import { loadingSkeleton } from './placeholders/loading-skeleton.component';
import { placeholder, placeholderNoSearch } from './placeholders/placeholder.component';
import { dynamicContent } from './texts/dynamic-content.directive';
import { groupByFilter } from './texts/group-by.filter';
import {
  bindHtmlFilter,
  publicSiteUrlFilter,
  transAsArrayFilter,
  transFilter,
  transOrEmptyFilter,
  transUserRoleFilter,
} from './texts/text-filters';

/**
 * Declares no dependencies, though its parts need some: `transFilter` asks for
 * `TranslationService` and `publicSiteUrlFilter` for `StoreService`, neither of which is
 * registered here. They are found in the modules loaded into the same injector, so this module
 * cannot serve by itself. `trans` has to stay registered, since `transOrEmpty`, `transAsArray` and
 * `transUserRole` receive it. `imageUrl` is written in place and names its dependency in the array
 * form, which still works when parameters are renamed by a minifier.
 */
const helpersModule = angular
  .module('HelpersModule', [])
  .service('AnchorSmoothScrollService', AnchorSmoothScrollService)
  .service('AuthFilesService', AuthFilesService)
  .service('CorePagingFilterService', CorePagingFilterService)
  .service('DotService', DotService)
  .service('FileUploaderService', FileUploaderService)
  .service('FormService', FormService)
  .service('Notify', Notify)
  .directive('asyncChange', asyncChange)
  .directive('autofocus', autofocus)
  .directive('clickAnywhereButHere', clickAnywhereButHere)
  .directive('dynamicContent', dynamicContent)
  .directive('formCustom', formCustom)
  .directive('imageonload', imageonload)
  .component('dots', dots)
  .filter('bindHtml', bindHtmlFilter)
  .filter('convertByTimezone', convertByTimezoneFilter)
  .filter('dateFormat', dateFormatFilter)
  .filter('groupBy', groupByFilter)
  .filter('imageUrl', ['GEN2FileUrlService', (files: FileUrlService) => (path: string) => files.getImageUrl(path)])
  .filter('messageDayMonth', messageDayMonthFilter)
  .filter('publicSiteUrl', publicSiteUrlFilter)
  .filter('timePassed', timePassedFilter)
  .filter('trans', transFilter)
  .filter('transAsArray', transAsArrayFilter)
  .filter('transOrEmpty', transOrEmptyFilter)
  .filter('transUserRole', transUserRoleFilter);

/**
 * The array as second argument is what creates a module; with the name alone, `angular.module`
 * looks up an existing one. Creating a second module under the same name would replace the first
 * together with its registrations.
 */
const picklineModule = angular
  .module('PicklineModule', [])
  .service('DateService', DateService)
  .component('customPicklineDatePresets', customPicklineDatePresets)
  .component('customPicklineDateRangeWrapper', customPicklineDateRangeWrapper);

/**
 * Registering returns the module, not the component, so the chain ends in something that has a
 * `name` for the list of `widgetsModule`.
 */
const loadingModule = angular.module('LoadingModule', []).component('loadingSkeleton', loadingSkeleton);

const mobileModule = angular
  .module('MobileModule', [])
  .component('mobileHeader', mobileHeader)
  .component('mobileJumbotron', mobileJumbotron);

/**
 * Unlike the four modules above, this one brings others along: whoever loads it also gets the
 * rating module and the core services. `widgetsModule` receives them by this way alone, so they
 * have to be listed there if they are dropped here. A module that is reached by several paths is
 * still loaded once per injector. Directives are given as factories and components as definition
 * objects, so moving an entry from `directive` to `component` takes more than another method name.
 */
const sharedModule = angular
  .module('SharedModule', [rateUsModule.name, servicesModule.name])
  .directive('appTooltip', appTooltip)
  .directive('appTooltipContent', appTooltipContent)
  .directive('contextMenuList', contextMenuList)
  .directive('customPress', customPress)
  .directive('customSwipe', customSwipe)
  .component('avatar', avatar)
  .component('btnBack', btnBack)
  .component('btnFilter', btnFilter)
  .component('commonInfoAvatar', commonInfoAvatar)
  .component('commonInfoMain', commonInfoMain)
  .component('customPlaceholder', customPlaceholder)
  .component('customScroll', customScroll)
  .component('fileUploader', fileUploader)
  .component('filterPanel', filterPanel)
  .component('modalMain', modalMain)
  .component('placeholder', placeholder)
  .component('placeholderNoSearch', placeholderNoSearch)
  .component('scopePage', scopePage)
  .component('tooltipWrapper', tooltipWrapper);

/** What the templates of legacy screens are made of. */
export const widgetsModule = angular.module('WidgetsModule', [
  helpersModule.name,
  loadingModule.name,
  mobileModule.name,
  picklineModule.name,
  sharedModule.name,
]);
