import { DateFormats } from "#/core/model/DateFormats";
import type { Dayjs } from "#/core/model/dayjs";
import { I18nConstants } from "#/i18n/I18nConstants";
import { TR } from "#/i18n/TR";
import { inEuros } from "#/ui/format/inEuros";
import { StringUtils } from "#/ui/format/StringUtils";
import type { UserChequeEntity } from "../model/UserChequeEntity";

/** A voucher may lack an amount, or one of its parts. */
export const inEurosOrDashes = (amount?: number) =>
  amount ? inEuros(amount) : TR(I18nConstants.TR_X_EURO_ACRON, "--").replace(" ", "\u00a0");

export const expirationText = ({ expirationDate }: Partial<UserChequeEntity>) =>
  expirationDate?.format(DateFormats.MM__YYYY) ?? "--/----";

export const redemptionText = ({ redemptionDate }: Partial<UserChequeEntity>) =>
  redemptionDate?.format(DateFormats.DD__MM__YYYY) ?? "";

/** "Jun '26" */
export const shortMonth = (day: Dayjs) => StringUtils.capitalizeFirstLetter(day.format("MMM 'YY"));
