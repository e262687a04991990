/*
 * Sets up what the whole application shares before its first screen: HTTP calls, routing, the
 * store of records, and translated texts. A call passes through the three interceptors, and
 * navigation goes through the route table together with strategies for titles, page reuse and
 * reading addresses. Where a provider says `useExisting`, the framework gets the same instance
 * that other code injects by its class name, so the state in it is shared.
 */
import { HTTP_INTERCEPTORS, provideHttpClient, withInterceptorsFromDi } from '@angular/common/http';
import {
  type ApplicationConfig,
  inject,
  provideBrowserGlobalErrorListeners,
  provideEnvironmentInitializer,
} from '@angular/core';
import { RouteReuseStrategy, TitleStrategy, UrlSerializer, provideRouter } from '@angular/router';
import { provideStoreDevtools } from '@ngrx/store-devtools';
import { TranslateLoader, provideTranslateService } from '@ngx-translate/core';
import { environment } from '../environments/environment';
import { routes } from './app.routes';
import { RequestInterceptor } from './core/http/request-interceptor';
import { ResponseInterceptor } from './core/http/response-interceptor';
import { TraductionService } from './core/translation/traduction-service';
import { CompanyInterceptor } from './records/company/company-interceptor';
import { provideRecords } from './records/store/provide-records';
import { AccountTypeGuard } from './routing/account-type-guard';
import { AppTitleStrategy } from './routing/app-title-strategy';
import { LenientUrlSerializer } from './routing/lenient-url-serializer';
import { PageReuse } from './routing/page-reuse';
import { routerFeatures } from './routing/router-features';

/**
 * Interceptors see a request in the order listed here and its answer in the reverse order:
 * `CompanyInterceptor` is the last to handle a request and the first to get the answer. Changing
 * the order changes what each of them finds.
 */
export const appConfig: ApplicationConfig = {
  providers: [
    provideBrowserGlobalErrorListeners(),
    provideHttpClient(withInterceptorsFromDi()),
    { provide: HTTP_INTERCEPTORS, useClass: RequestInterceptor, multi: true },
    { provide: HTTP_INTERCEPTORS, useClass: ResponseInterceptor, multi: true },
    { provide: HTTP_INTERCEPTORS, useClass: CompanyInterceptor, multi: true },
    { provide: TitleStrategy, useExisting: AppTitleStrategy },
    { provide: RouteReuseStrategy, useExisting: PageReuse },
    { provide: UrlSerializer, useClass: LenientUrlSerializer },
    provideRouter(routes, ...routerFeatures),
    // It follows every navigation, from the first on.
    provideEnvironmentInitializer(() => void inject(AccountTypeGuard)),
    provideRecords(),
    // They keep past states of everybody's data, so they are no part of what ships.
    ngDevMode ? provideStoreDevtools({ maxAge: 25 }) : [],
    provideTranslateService({
      lang: environment.defaultLang,
      loader: { provide: TranslateLoader, useExisting: TraductionService },
    }),
  ],
};
