import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { openExternalLink } from '~/core/links/useExternalLink';

interface ReportRequest {
  /** The reporter's address; empty when unknown. */
  email: string;
  /** "post", "thread-comments" … */
  contentType: string;
  contentId: string;
  /** The author of what is reported. */
  userId: string;
  accountId: string;
}

const { reportFormUrl, reportFormEntryIds } = EnvironmentConfig;
const fields = ['email', 'contentType', 'contentId', 'userId', 'accountId'] as const;

/** The report form reads a "+" literally, so only characters that would end or change a value are escaped. */
const escapeValue = (value: string) => value.replace(/[&#%\s]/g, encodeURIComponent);

export const getReportFormUrl = (request: ReportRequest) =>
  reportFormUrl + fields.map((field) => `&entry.${reportFormEntryIds[field]}=${escapeValue(request[field])}`).join('');

/** Opens the external report form, with what is reported already filled in. */
export const openReportForm = (request: ReportRequest) => openExternalLink(getReportFormUrl(request));
