/*
 * Finds a list's layout by its id among the choices that the base class loads and saves.
 */
import { Injectable } from '@angular/core';
import { AlignType } from '../../forms/options/align-type.options';
import { ListChoices } from './list-choices';

export interface AlignOptions {
  default?: AlignType;
  /** On phones the stored choice doesn't count. */
  ignoreMobile?: boolean;
  defaultMobile?: AlignType;
}

/** Whether a list shows rows or cards. */
@Injectable({ providedIn: 'root' })
export class AlignService extends ListChoices<AlignType> {
  protected readonly storageKey = '__AlignService__';

  get(id: string, options: AlignOptions = {}): AlignType {
    const { default: otherwise = AlignType.Column, ignoreMobile = false, defaultMobile = AlignType.Column } = options;
    // On a phone with `ignoreMobile`, both the stored choice and `default` are passed over for
    // `defaultMobile`. In every other case `defaultMobile` has no effect.
    return ignoreMobile && this.isMobile() ? defaultMobile : (this.choices.get(id) ?? otherwise);
  }
}
