import { VexaPath } from '@/config/VexaPath';
import { assets } from '@/engine';
import { pictureName } from '@/static_data/picturePath';

/** Stands for those who have no figure of their own. */
const ANYBODY = `${VexaPath.GENERAL_IMG}caoren`;

/** The head whose figure stands for somebody: his own, if he is painted from head to foot. */
export function standingHead(head: string | null | undefined): string {
  const isPainted = head && assets.folder.hasAtlas(VexaPath.GENERAL_STANDING + pictureName(head));
  return isPainted ? head : ANYBODY;
}
