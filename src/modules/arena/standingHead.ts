import { VexaPath } from '@/config/VexaPath';
import { assets } from '@/engine';
import { Formula } from '@/utils/Formula';

/** Stands for those whose portrait is no general's. */
const ANYBODY = `${VexaPath.GENERAL_IMG}caoren`;

/** The head whose figure stands for a portrait. */
export function standingHead(kind: number, id: number): string {
  const head = Formula.generalIcon(kind, id) ?? ANYBODY;
  const name = head.slice(head.lastIndexOf('/') + 1);
  return assets.folder.hasAtlas(VexaPath.GENERAL_STANDING + name) ? head : ANYBODY;
}
