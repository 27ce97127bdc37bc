import { settings } from '../settings';

const domain = settings.webDomain.replaceAll('.', '\\.');

/** Matches the start of an address that opens this app. */
export const ownLink = new RegExp(`^(quelvarclub://|(https?://)?(www\\.)?${domain}/)`);
