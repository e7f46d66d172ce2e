import { Injectable } from '@angular/core';
import { UserClientRole } from '@app/core/user/user-role';
import { ContactActionService } from '../../contact/shared/contact-action.service';

@Injectable({ providedIn: 'root' })
export class ProfessionalActionService extends ContactActionService {
  protected readonly role = UserClientRole.Professional;
}
