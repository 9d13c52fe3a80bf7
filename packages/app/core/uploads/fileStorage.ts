import { connectStorageEmulator, type FirebaseStorage, getStorage } from 'firebase/storage';
import { getFirebaseApp } from '../auth/firebaseApp';
import { EnvironmentConfig } from '../config/EnvironmentConfig';

let storage: FirebaseStorage | undefined;

export function fileStorage() {
  if (storage) return storage;
  storage = getStorage(getFirebaseApp());
  const { fileStorage: standIn } = EnvironmentConfig.standIns;
  if (standIn) {
    const { hostname, port } = new URL(standIn);
    // `port` is empty if the URL names none; `Number('')` is 0, hence 80.
    connectStorageEmulator(storage, hostname, Number(port) || 80);
  }
  return storage;
}
