import { VexaPath } from '@/config/VexaPath';
import { assets } from '@/engine';

/** Stands for those who have no figure of their own. */
const ANYBODY = `${VexaPath.GENERAL_IMG}caoren`;

/** The head whose figure stands for somebody: his own, if he is painted from head to foot. */
export function standingHead(head: string | null | undefined): string {
  const name = head?.slice(head.lastIndexOf('/') + 1);
  return head && assets.folder.hasAtlas(VexaPath.GENERAL_STANDING + name) ? head : ANYBODY;
}
