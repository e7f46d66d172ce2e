/*
 * Names each timeline tab in lower case for translation; the Record type turns a tab without a
 * name into a compile error.
 */
import { TimelineTab } from './timeline';

export const timelineTabI18n: Record<TimelineTab, string> = {
  [TimelineTab.All]: $localize`all`,
  [TimelineTab.Notes]: $localize`notes`,
  [TimelineTab.Tasks]: $localize`tasks`,
  [TimelineTab.Activity]: $localize`activity`,
  [TimelineTab.Files]: $localize`files`,
};
