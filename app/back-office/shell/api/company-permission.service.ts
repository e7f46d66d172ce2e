import { Injectable, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { Company } from '@frontend/global/company/company';

@Injectable({ providedIn: 'root' })
export class CompanyPermissionService {
  private readonly userService = inject(UserService);

  /** Staff of the main organization look after the users of all, others after their own. */
  canViewProfile(organization: string | undefined): boolean {
    const own = Company.getIdFromUserOrDefault(this.userService.user());
    return Company.isKS(own) || own === organization;
  }
}
