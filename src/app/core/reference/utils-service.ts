import { Injectable, inject } from '@angular/core';
import { TranslateService } from '@ngx-translate/core';
import { ENVIRONMENT } from '../configuration/environment';
import * as codeLists from './code-lists';
import * as dates from './dates';
import { isValidEmailAddress } from './email-address';
import { extractNumberFromString, numberFormat } from './numbers';
import { formatCamNumber } from './organization-code';
import { formatPhoneNumber } from './phone-number';
import * as socialSecurityNumbers from './social-security-number';
import * as texts from './texts';
import * as values from './values';

/**
 * The rules that must behave alike everywhere, under one name. They are plain functions in the
 * files beside this one; what this class adds is the current language and the configuration.
 */
@Injectable({ providedIn: 'root' })
export class UtilsService {
  private readonly translateService = inject(TranslateService);
  private readonly webAppUrl = inject(ENVIRONMENT).webAppUrl;

  readonly isValue = values.isValue;
  readonly coalesce = values.coalesce;
  readonly isTrue = values.isTrue;
  readonly inArray = values.inArray;

  readonly capitalizeFirstLetter = texts.capitalizeFirstLetter;
  readonly replaceAll = texts.replaceAll;
  readonly removeHtml = texts.removeHtml;
  readonly serializeObj = texts.serializeObj;
  readonly getExtensionFromFilename = texts.getExtensionFromFilename;

  readonly convertInDateObject = dates.convertInDateObject;
  readonly getZephDate = dates.getZephDate;
  readonly convertDate = dates.convertDate;
  readonly formatDate = dates.formatDate;
  readonly convertTimestampToDate = dates.convertTimestampToDate;
  readonly transformDateStringTo = dates.transformDateStringTo;
  readonly getYesterdayDate = dates.getYesterdayDate;
  readonly isValidDate = dates.isValidDate;
  readonly isMajor = dates.isMajor;

  readonly isValidSocialSecurityNumberWithoutKey =
    socialSecurityNumbers.isValidSocialSecurityNumberWithoutKey;
  readonly generateSocialSecurityNumberKey = socialSecurityNumbers.generateSocialSecurityNumberKey;
  readonly isValidSocialSecurityNumber = socialSecurityNumbers.isValidSocialSecurityNumber;
  readonly isBirthDateAndSocialSecurityNumberConsistent =
    socialSecurityNumbers.isBirthDateAndSocialSecurityNumberConsistent;
  readonly formatSecuNumber = socialSecurityNumbers.formatSecuNumber;

  readonly numberFormat = numberFormat;
  readonly extractNumberFromString = extractNumberFromString;
  readonly formatPhoneNumber = formatPhoneNumber;
  readonly formatCamNumber = formatCamNumber;
  readonly isValidEmailAddress = isValidEmailAddress;

  replaceUrlByRoute(html: string, path: string, state: string): string {
    return texts.replaceUrlByRoute(html, path, state, this.webAppUrl);
  }

  getSituationList(): Record<string, string> {
    return this.translateLabels(codeLists.situations);
  }

  getSituationWithConjointList(): Record<string, string> {
    return this.translateLabels(codeLists.situationsWithPartner);
  }

  getChildrenStatusList(): Record<string, string> {
    return this.translateLabels(codeLists.childrenStatuses);
  }

  getChildrenAttachmentList(): Record<string, string> {
    return this.translateLabels(codeLists.childrenAttachments);
  }

  getCivilityList(): codeLists.CodeName[] {
    return this.translateNames(codeLists.civilities);
  }

  getCivilityChildrenList(): codeLists.CodeName[] {
    return this.translateNames(codeLists.childrenCivilities);
  }

  getNumberInLetterList(): codeLists.ChildOrdinal[] {
    return codeLists.childOrdinals.map((ordinal) => ({
      ...ordinal,
      label: this.translate(ordinal.label),
      subtag: this.translate(ordinal.subtag),
    }));
  }

  getAttachmentList(
    nbStudyCertificates: number | string = '',
    hierarchyId: number | string = '',
  ): Record<string, string> {
    return this.translateLabels(codeLists.attachmentsOf(hierarchyId), { nbStudyCertificates });
  }

  /** The name of month 1 to 12. */
  getStringMonth(month: number | string): string | undefined {
    return this.getMonthName(Number(month) - 1);
  }

  /** The name of a month counted from 0. */
  getMonthName(index: number): string | undefined {
    const key = codeLists.months[index];
    return key && this.translate(key);
  }

  private translate(key: string, parameters?: Record<string, unknown>): string {
    return this.translateService.instant(key, parameters) as string;
  }

  private translateLabels(
    keys: Record<string, string>,
    parameters?: Record<string, unknown>,
  ): Record<string, string> {
    return Object.fromEntries(
      Object.entries(keys).map(([code, key]) => [code, this.translate(key, parameters)]),
    );
  }

  private translateNames(list: codeLists.CodeName[]): codeLists.CodeName[] {
    return list.map(({ code, name }) => ({ code, name: this.translate(name) }));
  }
}
