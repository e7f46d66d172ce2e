import type { Provider, Type } from '@angular/core';
import { TimelineApiConfig } from '../api/timeline-api-config';
import { TimelineService } from '../api/timeline.service';

/** For the providers of a screen with a `timelineBtn`: `TimelineAssigneeConfig` where notes can be for a colleague. */
export const timelineProviders = (config: Type<TimelineApiConfig> = TimelineApiConfig): Provider[] => [
  TimelineService,
  { provide: TimelineApiConfig, useClass: config },
];
