import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { openExternalLink } from '../device/useExternalLink';

export interface ReportRequest {
  /** Of whoever reports; empty when unknown. */
  email: string;
  /** "post", "thread-comments" … */
  contentType: string;
  contentId: string;
  /** Of whose content it is. */
  userId: string;
  accountId: string;
}

const { reportFormUrl, reportFormEntryIds } = EnvironmentConfig;
const fields = ['email', 'contentType', 'contentId', 'userId', 'accountId'] as const;

/** The form takes values as they stand, a "+" too; only what would end or change them is escaped. */
const escapeValue = (value: string) => value.replace(/[&#%\s]/g, encodeURIComponent);

export const reportFormAddress = (request: ReportRequest) =>
  reportFormUrl + fields.map((field) => `&entry.${reportFormEntryIds[field]}=${escapeValue(request[field])}`).join('');

/** Opens the outside report form with what is reported already filled in. */
export const openReportForm = (request: ReportRequest) => openExternalLink(reportFormAddress(request));
