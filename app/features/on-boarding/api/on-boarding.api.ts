import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { firstValueFrom } from 'rxjs';

@Injectable({ providedIn: 'root' })
export class OnBoardingApi {
  private readonly apiService = inject(ApiService);

  finish(): Promise<unknown> {
    return firstValueFrom(this.apiService.put('/on_boarding/finish'));
  }
}
