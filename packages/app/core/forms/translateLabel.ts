import { i18n } from '~/locales/i18n';
import type { TextKey } from '~/locales/TextTables';

/** A field's name inside validation messages. */
export const translateLabel = (key: TextKey<'label'>) => i18n.t(key, { ns: 'label' });

/** A validation message worded for one field. */
export const translateMessage = (key: TextKey<'message'>) => i18n.t(key, { ns: 'message' });
