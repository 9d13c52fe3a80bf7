/*
 * Applies the language from `settings` to texts, dates and the document, then renders the gallery
 * into `#root` if that element exists.
 */
import { createRoot } from 'react-dom/client';
import { setDateLocale } from '~/core/language/dateLocale';
import { i18n, initI18n } from '~/locales/i18n';
import { GalleryPage } from './GalleryPage';
import { settings } from './settings';

void initI18n();
void i18n.changeLanguage(settings.lang);
setDateLocale(settings.lang);
document.documentElement.lang = settings.lang;

const container = document.getElementById('root');
if (container) createRoot(container).render(<GalleryPage />);
