import { settings } from '../settings';

const domain = settings.webDomain.replaceAll('.', '\\.');

/** How an address begins that leads into this app. */
export const ownLink = new RegExp(`^(quelvarclub://|(https?://)?(www\\.)?${domain}/)`);
