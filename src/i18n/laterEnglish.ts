import { english } from './en/table';
import { i18n } from './i18n';

i18n.completeEnglish(english);
