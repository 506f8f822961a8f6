import { readAllTables } from '../../practice/tables';
import { PreLoadedJson } from './PreLoadedJson';
import { StaticData } from './StaticData';

/** Fills the store with the files on the disk: for tests that need real tables. */
export function fillStaticData(): StaticData {
  const store = StaticData.instance;
  const files = readAllTables();
  const boot = files.find((file) => file.name === PreLoadedJson.FILE_NAME);
  if (boot) {
    store.initPreLoaded(boot);
  }
  store.init(files);
  return store;
}
