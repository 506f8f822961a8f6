/*
 * Sorts the kinds of costs and rewards into those whose value is an id and those whose value is an
 * amount, and finds the table row behind an id. `getCostInfo` asks the sets first and then calls
 * `itemOf`, which reads the tables through `handedIn`; they must be handed in before the first
 * call. Soldier and city skins are reshaped so that callers always meet a `name` and an `icon`.
 */
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { handedIn } from './handedIn';

/** Common fields of all tables of items. */
interface Item {
  name: string;
  icon: string;
  qualityType?: number;
}

export const MATERIAL_KINDS: ReadonlySet<Kind> = new Set([
  Kind.MATERIAL,
  Kind.DRAWING,
  Kind.REINFORCED,
  Kind.SEAFOOD,
  Kind.STONE,
  Kind.ELITE_FORCE1,
  Kind.ELITE_FORCE2,
  Kind.ELITE_FORCE3,
  Kind.MILITARY_BOOK_EXP,
  Kind.MILITARY_BOOK_FRAGS,
]);

export const ETCHED_KINDS: ReadonlySet<Kind> = new Set([Kind.ATTACK, Kind.DEFENSE, Kind.PRIVATES]);

/** Kinds whose value is the id of a thing; the value of all others is an amount. */
export const ITEM_KINDS: ReadonlySet<Kind> = new Set([
  ...MATERIAL_KINDS,
  ...ETCHED_KINDS,
  Kind.EQUIPMENT,
  Kind.GENERAL,
  Kind.WEAPON,
  Kind.RARE,
  Kind.ATTSTONE,
  Kind.SKILL_CARD,
  Kind.SUPER_GENERAL,
  Kind.MAJESTY_HEAD,
  Kind.SOLDIER_SKIN,
  Kind.TOKEN,
  Kind.CITYFACADE,
  Kind.GENERAL_SKIN,
]);

/** The table row behind an item kind and an id. */
export function itemOf(kind: Kind, id: number): Item | null {
  const tables = handedIn.tables();
  if (MATERIAL_KINDS.has(kind)) {
    return tables.material.getItemById(id);
  }
  switch (kind) {
    case Kind.EQUIPMENT:
    case Kind.WEAPON:
      return tables.equipment.getItemById(id);
    case Kind.GENERAL:
      return tables.general.getItemById(id);
    case Kind.RARE:
      return tables.famous.getItemById(id);
    case Kind.ATTSTONE:
      return tables.attrStone.getItemById(id);
    case Kind.SKILL_CARD:
      return tables.skillCard.getItemById(id);
    case Kind.TOKEN:
      return tables.token.getItemById(id);
    // Not a member of `ITEM_KINDS`; `costInfo` adds this kind in a check of its own.
    case Kind.EX_DRAWING:
      return tables.exclusiveWeaponDrawing.getItemById(id);
    case Kind.SUPER_GENERAL:
      return tables.generalSuper.getItemById(id);
    case Kind.GENERAL_SKIN:
      return tables.generalSkin.getItemById(id);
    case Kind.MAJESTY_HEAD:
      return tables.majestyHead.getItemById(id);
    case Kind.SOLDIER_SKIN: {
      const soldier = tables.soldier.getItemById(id);
      // The path is built from the file name in lower case: "Guard" becomes "Soldier/guard.png". A
      // missing row passes through `&&` unchanged.
      return soldier && { name: soldier.name, icon: `Soldier/${soldier.file.toLowerCase()}.png` };
    }
    case Kind.CITYFACADE: {
      const skin = tables.cityFacade.getItemById(id);
      return skin && { name: skin.name, icon: `MapBg/AreaIcon/${skin.file}` };
    }
    default:
      // Stamps end here although they are in `ITEM_KINDS`: their rows are found by kind and level
      // in the etched table.
      return null;
  }
}
