import { Directive } from '@angular/core';

@Directive({ selector: 'card-header-left, [cardHeaderLeft]', host: { class: 'card-header-left' } })
export class CardHeaderLeftDirective {}

@Directive({ selector: 'card-header-right, [cardHeaderRight]', host: { class: 'card-header-right' } })
export class CardHeaderRightDirective {}

@Directive({ selector: 'card-avatar, [cardAvatar]', host: { class: 'card-avatar' } })
export class CardAvatarDirective {}

/** A title with something beside it. */
@Directive({ selector: 'card-title-group, [cardTitleGroup]', host: { class: 'card-title-group' } })
export class CardTitleGroupDirective {}

@Directive({ selector: 'card-title, [cardTitle]', host: { class: 'card-title' } })
export class CardTitleDirective {}

@Directive({ selector: 'card-description, [cardDescription]', host: { class: 'card-description' } })
export class CardDescriptionDirective {}

@Directive({ selector: 'card-extra-content, [cardExtraContent]', host: { class: 'card-extra-content' } })
export class CardExtraContentDirective {}

@Directive({ selector: 'card-additional-info, [cardAdditionalInfo]', host: { class: 'card-additional-info' } })
export class CardAdditionalInfoDirective {}

@Directive({ selector: 'card-footer, [cardFooter]', host: { class: 'card-footer' } })
export class CardFooterDirective {}

/** The page of the record: the whole card leads there. */
@Directive({ selector: 'a[cardLink]', host: { class: 'card-link' } })
export class CardLinkDirective {}
