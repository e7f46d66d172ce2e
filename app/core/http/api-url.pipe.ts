import { Pipe, type PipeTransform, inject } from '@angular/core';
import { AppConfigService } from '../config/app-config.service';

/** The whole address of a path on the API host, for links that point straight at it. */
@Pipe({ name: 'apiUrl' })
export class ApiUrlPipe implements PipeTransform {
  private readonly appConfigService = inject(AppConfigService);

  transform(path: string): string {
    return this.appConfigService.externalApiUrl + path;
  }
}
