/*
 * Lets the tag directives inject and query one another by token. The classes are imported as types
 * only, so these imports vanish at run time and cause no import cycle.
 */
import { InjectionToken } from '@angular/core';
import type { TagBtnRemoveDirective } from './tag-btn-remove.directive';
import type { TagListDirective } from './tag-list.directive';
import type { TagRefDirective } from './tag-ref.directive';
import type { TagDirective } from './tag.directive';

export const TAG = new InjectionToken<TagDirective>('TAG');
export const TAG_REF = new InjectionToken<TagRefDirective>('TAG_REF');
export const TAG_LIST = new InjectionToken<TagListDirective>('TAG_LIST');
/** Inside a tag that can be removed. */
export const TAG_CAN_BE_REMOVED = new InjectionToken<TagBtnRemoveDirective>('TAG_CAN_BE_REMOVED');
