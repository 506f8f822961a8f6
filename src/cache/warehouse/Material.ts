import { EventCenter } from '@/cache/EventCenter';
import { Model } from '@/cache/Model';
import { EventEnum } from '@/core/enum/EventEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { type Answers, Protocol } from '@/network/protocol/Protocol';

/** Goods of one kind that come in several sorts: the sort's id and the count. */
export type Sorts = [id: number, count: number][];

/** The store of all goods that are no items: a count by kind, or a list of sorts. */
export class Material extends Model {
  resource: Record<string, number | Sorts> = {};

  /** Plain amounts that other messages have told; the store's own may leave them out. */
  private readonly _toldElsewhere: Record<string, number> = {};

  constructor() {
    super('Material');
    this.hear(Protocol.S_2_C_LOAD_RESOURCE_WAREHOUSE, ({ data }) => {
      this.resource = { ...this._toldElsewhere, ...parseResources(data) };
      EventCenter.instance.emit(EventEnum.MATERIAL_UPDATE);
    });
    this.hear(Protocol.S_2_C_MATERIALS_COUNT, this._onMaterialsCount);
    this.hear(Protocol.S_2_C_SKILL_CARD_INFO, this._onSkillCards);
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_EXCHANGE_BY_TOKEN, this._onTokens);
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_TOKEN_SELL, this._onTokens);
    this.hear(Protocol.S_2_C_USE_CASH_GIFT, () => {
      this.updateResourceById(REWARD_GOODS_TYPE.CASH_GIFT, 0);
    });
  }

  /** Amount or sorts of a kind; undefined if there are none. */
  getItemById(kind: REWARD_GOODS_TYPE): number | Sorts | undefined {
    return this.resource[kind];
  }

  updateResourceById(kind: REWARD_GOODS_TYPE, value: number | Sorts): void {
    this.updateResources({ [kind]: value });
  }

  /** Sets several amounts at once, which the server tells in other messages than the store's. */
  updateResources(amounts: Partial<Record<REWARD_GOODS_TYPE, number | Sorts>>): void {
    Object.assign(this.resource, amounts);
    for (const [kind, amount] of Object.entries(amounts)) {
      if (typeof amount === 'number') {
        this._toldElsewhere[kind] = amount;
      }
    }
    EventCenter.instance.emit(EventEnum.MATERIAL_UPDATE);
  }

  getMaterialCountById(id: number): number {
    return this.getResourceCount(REWARD_GOODS_TYPE.MATERIAL, id);
  }

  getMaterialCountByMaterialId(id: number): number {
    return this.getMaterialCountById(id);
  }

  getSkillCountById(card: number): number {
    return this.getResourceCount(REWARD_GOODS_TYPE.SKILL_CARD, card);
  }

  /** Amount of a kind of goods, or of one item of it. */
  getResourceCount(kind: REWARD_GOODS_TYPE, id?: number): number {
    const held = this.resource[kind] ?? 0;
    if (typeof held === 'number') {
      return held;
    }
    return held.find((sort) => sort[0] === id)?.[1] ?? 0;
  }

  /** The materials as counts by their ids. */
  get materialMap(): ReadonlyMap<number, number> {
    const materials = this.resource[REWARD_GOODS_TYPE.MATERIAL];
    return new Map(Array.isArray(materials) ? materials : []);
  }

  /** Sets the materials named; the others stay as they are. */
  private _onMaterialsCount({ materail_ary }: Answers['S_2_C_MATERIALS_COUNT']): void {
    const materials = new Map(this.materialMap);
    for (const { id, num } of materail_ary) {
      materials.set(id, num);
    }
    this.updateResourceById(REWARD_GOODS_TYPE.MATERIAL, [...materials]);
  }

  /** Tells how many of a token are left. */
  private _onTokens({ ident, num }: { ident: number; num: number }): void {
    const tokens = this.getItemById(REWARD_GOODS_TYPE.TOKEN);
    if (Array.isArray(tokens)) {
      this.updateResourceById(
        REWARD_GOODS_TYPE.TOKEN,
        tokens.map(([id, count]) => [id, id === ident ? num : count]),
      );
    }
  }

  /** Names all cards that the player has. */
  private _onSkillCards({ items }: Answers['S_2_C_SKILL_CARD_INFO']): void {
    this.updateResourceById(
      REWARD_GOODS_TYPE.SKILL_CARD,
      items.map(({ material_type, material_count }) => [material_type, material_count]),
    );
  }
}

/** "kind:count" or "kind:id,count|id,count", joined by ";". */
function parseResources(data: string): Record<string, number | Sorts> {
  const resources: Record<string, number | Sorts> = {};
  for (const part of data.split(';').filter(Boolean)) {
    const [kind, value = ''] = part.split(':');
    resources[kind] = value.includes(',') ? value.split('|').map(parseSort) : Number(value);
  }
  return resources;
}

function parseSort(text: string): [number, number] {
  const [id, count] = text.split(',').map(Number);
  return [id, count];
}
