import { indexedDBLocalPersistence } from 'firebase/auth';

export const identityPersistence = indexedDBLocalPersistence;
