import { inject } from '@angular/core';
import type { ResolveFn } from '@angular/router';
import { EmployeeAreaPdfService } from '@app/employeeArea/documents/employee-area-pdf-service';

/** For pages whose layout depends on whether the member has a welcome booklet; never fails. */
export const LivretResolver: ResolveFn<unknown> = () =>
  inject(EmployeeAreaPdfService).isWelcomeDocumentExist();
