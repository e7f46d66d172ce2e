/*
 * Translates our palette and corner radii into the appearance variables of the provider's embedded
 * components. The result is built from constants alone, so it is the same for each call.
 */
import { Injectable } from '@angular/core';
import { ColorPalette as Color } from '@app/ui/display/chart/color-palette';
import type { StripeConnectAppearance } from '../../api/stripe-connect-embedded';

/**
 * An alpha of 0 keeps a border from being seen.
 */
const transparent = 'rgba(0, 0, 0, 0)';

/**
 * Builds the three variables of one kind of badge: `Danger` gives `badgeDangerColorText`,
 * `badgeDangerColorBackground` and an invisible `badgeDangerColorBorder`. The name becomes part of
 * the keys, so it has to be spelled as the provider spells it.
 */
const badge = (name: string, text: Color, background: Color) => ({
  [`badge${name}ColorText`]: text,
  [`badge${name}ColorBackground`]: background,
  [`badge${name}ColorBorder`]: transparent,
});

@Injectable({ providedIn: 'root' })
export class StripeConnectEmbeddedService {
  /** The provider's components look like ours. */
  getAppearance(): StripeConnectAppearance {
    return {
      overlays: 'drawer',
      variables: {
        colorDanger: Color.Red500,
        colorText: Color.Gray1000,
        colorSecondaryText: Color.Gray1000,
        actionPrimaryColorText: Color.Primary,
        buttonPrimaryColorText: Color.White,
        buttonPrimaryColorBackground: Color.Primary,
        buttonBorderRadius: '4px',
        formBorderRadius: '4px',
        formAccentColor: Color.Green600,
        formHighlightColorBorder: transparent,
        badgeBorderRadius: '3px',
        ...badge('Danger', Color.Red600, Color.Red100),
        ...badge('Success', Color.Green800, Color.Green100),
        ...badge('Warning', Color.Yellow900, Color.Yellow100),
        ...badge('Neutral', Color.Gray1000, Color.Gray100),
      },
    };
  }
}
