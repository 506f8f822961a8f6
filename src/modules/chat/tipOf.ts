import { ChatShowType } from '@/core/enum/ChatEnum';
import { TIPS_PATH } from '@/core/enum/TipsPathEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { StaticDataUtil } from '@/utils/StaticDataUtil';

/** The panel that explains a thing, and what it is filled with. */
interface Tip {
  readonly path: string | null;
  readonly params: number[];
}

const ITEM = /<a href='event:(\d+),(\d+),(\d+)'>/g;

/** Tip for each kind of goods, from an id and a number. */
const TIPS: Partial<Record<number, (id: number, value: number) => Tip>> = {
  [ChatShowType.STONE]: (id) => ({ path: TIPS_PATH.ATTSTONE, params: [Kind.ATTSTONE, id, 1] }),
  [ChatShowType.MEDAL]: (id, level) => ({ path: TIPS_PATH.MEDAL, params: [id, level] }),
  [ChatShowType.HORSE]: (id, stars) => ({ path: TIPS_PATH.HORSE, params: [id, stars] }),
  [ChatShowType.EQUIPMENT]: (id) => ({
    path: StaticDataUtil.getTipsPfb(Kind.EQUIPMENT, id),
    params: [Kind.EQUIPMENT, id, 1],
  }),
  [ChatShowType.GENERAL]: (id) => ({ path: TIPS_PATH.GENERAL, params: [Kind.GENERAL, id] }),
  [ChatShowType.CONFIDANT]: (id, love) => ({ path: TIPS_PATH.WIFE, params: [id, love] }),
};

/** Tip for the thing in a line of the server, which is the last one that it names. */
export function tipOf(content: string): Tip | null {
  const [, kind, id, value] = [...content.matchAll(ITEM)].at(-1) ?? [];
  return TIPS[Number(kind)]?.(Number(id), Number(value)) ?? null;
}
