import { Directive, booleanAttribute, input } from '@angular/core';
import { AvatarSizeDirective } from './avatar-size.directive';
// Directives have no styles of their own.
import './avatar.css';

/** The circle that holds a picture or initials. */
@Directive({
  selector: 'avatar-base, [avatarBase]',
  hostDirectives: [{ directive: AvatarSizeDirective, inputs: ['size'] }],
  host: { class: 'avatar-base' },
})
export class AvatarBaseDirective {}

/** Says whose picture it is where nothing beside it does. */
@Directive({ host: { '[attr.role]': 'title() ? "img" : null', '[attr.aria-label]': 'title()', '[attr.title]': 'title()' } })
export class AvatarNameDirective {
  readonly title = input<string | null>();
}

/** Fills the circle around it. */
@Directive({ selector: 'avatar-nested-full-area, [avatarNestedFullArea]', host: { class: 'avatar-nested-full-area' } })
export class AvatarNestedFullAreaDirective {}

/** Initials: whoever has a name read out needs none of them. */
@Directive({ selector: 'avatar-text, [avatarText]', host: { class: 'avatar-text avatar-nested-full-area', 'aria-hidden': 'true' } })
export class AvatarTextDirective {}

@Directive({ selector: 'img[avatarImage]', host: { class: 'avatar-image avatar-nested-full-area' } })
export class AvatarImageDirective {}

/** Text beside an avatar. */
@Directive({ selector: 'avatar-description, [avatarDescription]', host: { class: 'avatar-description' } })
export class AvatarDescriptionDirective {}

/** An icon where there is no picture and no name. */
@Directive({
  selector: 'avatar-stub, [avatarStub]',
  hostDirectives: [{ directive: AvatarSizeDirective, inputs: ['size'] }],
  host: { class: 'avatar-stub', '[class]': 'type() + " " + icon()' },
})
export class AvatarStubDirective {
  readonly icon = input('ri-user-fill');
  readonly type = input<'default' | 'warning'>('default');
}

/** Frames an avatar while it is chosen. */
@Directive({ selector: '[avatarBorder]', host: { class: 'avatar-border', '[class.active]': 'isActive()' } })
export class AvatarBorderDirective {
  readonly isActive = input(false, { transform: booleanAttribute });
}

/** Avatars in a row that overlap, and how many more there are. */
@Directive({ selector: 'avatar-list, [avatarList]', host: { class: 'avatar-list' } })
export class AvatarListDirective {}
