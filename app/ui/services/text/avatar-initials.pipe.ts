/*
 * Joins the upper-case first characters of a name's first two words; an empty name gives an empty
 * text.
 */
import { Pipe, type PipeTransform } from '@angular/core';

/** JD for Jane Doe, BT for Bloom & Thorn. */
@Pipe({ name: 'avatarInitials' })
export class AvatarInitialsPipe implements PipeTransform {
  static transform(name: string | null | undefined): string {
    // The separator swallows opening quotes and brackets too, so Jane "Jay" Doe gives JJ.
    const [first = '', second = ''] = (name ?? '').split(/ (?:[&+/] )?["'(]*/);
    return [first, second].map(([initial = '']) => initial.toUpperCase()).join('');
  }

  readonly transform = AvatarInitialsPipe.transform;
}
