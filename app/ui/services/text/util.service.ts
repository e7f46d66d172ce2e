/*
 * Gives classes the function of `CharactersPipe` by injection, without a template.
 */
import { Injectable } from '@angular/core';
import { CharactersPipe } from './characters.pipe';

@Injectable({ providedIn: 'root' })
export class UtilService {
  readonly characters = CharactersPipe.transform;
}
