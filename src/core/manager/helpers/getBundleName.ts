import { BUNDLE_FILE_NAME, BUNDLE_TYPE } from '@/core/enum/TypeEnum';

/** Icons come first, so that the way to the game can show them. */
const ICON_FOLDERS: string[] = [
  BUNDLE_FILE_NAME.IMAGE_GENERAL,
  BUNDLE_FILE_NAME.IMAGE_ITEM,
  BUNDLE_FILE_NAME.IMAGE_SKILL_ICON,
  BUNDLE_FILE_NAME.IMAGE_MENU_ICON,
  BUNDLE_FILE_NAME.IMAGE_COMMON_ICON,
];

/** The bundle that holds a path, by its first folders. */
export function getBundleName(path: string): BUNDLE_TYPE {
  const [root, folder, ...rest] = path.split('/');
  switch (root) {
    case BUNDLE_FILE_NAME.ANIM_ROOT:
    case BUNDLE_FILE_NAME.EFFECT_ROOT:
      return BUNDLE_TYPE.RES_BUNDLE;
    case BUNDLE_FILE_NAME.IMAGE_ROOT:
      return rest.length > 0 && ICON_FOLDERS.includes(folder)
        ? BUNDLE_TYPE.ICON_BUNDLE
        : BUNDLE_TYPE.RES_BUNDLE;
    default:
      return BUNDLE_TYPE.RESOURCES;
  }
}
