import { Pipe, type PipeTransform, inject } from '@angular/core';
import { CompanyMediaService } from './company-media.service';

@Pipe({ name: 'companyMediaUrl' })
export class CompanyMediaUrlPipe implements PipeTransform {
  private readonly companyMediaService = inject(CompanyMediaService);

  transform(key: string, companyId?: string): string {
    return this.companyMediaService.getMediaFile(key, companyId);
  }
}
