import { connectStorageEmulator, type FirebaseStorage, getStorage } from 'firebase/storage';
import { getFirebaseApp } from '../auth/firebaseApp';
import { EnvironmentConfig } from '../config/EnvironmentConfig';

let storage: FirebaseStorage | undefined;

/** How long an upload tries again by itself before the user hears of it; usually that would be ten minutes. */
const patience = 60_000;

export function fileStorage() {
  if (storage) return storage;
  storage = getStorage(getFirebaseApp());
  storage.maxUploadRetryTime = patience;
  const { fileStorage: standIn } = EnvironmentConfig.standIns;
  if (standIn) {
    const { hostname, port } = new URL(standIn);
    connectStorageEmulator(storage, hostname, Number(port) || 80);
  }
  return storage;
}
