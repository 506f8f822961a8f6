/*
 * Fills a table of labels with the leader, attack and mental values of one general, a row for each
 * source and a last one for the totals. init must run before start, because start looks the
 * general up by the id inside the totals. The keys returned by sourcesOf double as node names
 * under the rows container, so renaming one means renaming its node.
 */
import { Account } from '@/cache/account/Account';
import { UIView } from '@/core/common/UIView';
import { Label, Node, ref } from '@/engine';
import type { GeneralData } from '@/static_data/GeneralData';
import type { AttrSource } from './com/GeneralAttrItem';

type Stats = Record<'leader' | 'attack' | 'mental', number>;

/** Tells where a general's attributes come from: a line for each source, and their totals. */
export class GeneralAttrSourceView extends UIView {
  private _rows = ref(Node, 'container/rows');
  private _totals: AttrSource = { id: 0, leader: 0, attack: 0, mental: 0 };

  override init(totals: AttrSource): void {
    this._totals = totals;
  }

  override start(): void {
    super.start();
    const general = Account.get().role.general.getGeneralById(this._totals.id);
    if (general) {
      for (const [source, stats] of Object.entries(sourcesOf(general))) {
        this._showRow(source, stats);
      }
    }
    // The totals are the caller's and are not added up here, so this row is filled even when the
    // roster has no such general.
    this._showRow('total', this._totals);
  }

  private _showRow(source: string, { leader, attack, mental }: Stats): void {
    for (const [stat, value] of Object.entries({ leader, attack, mental })) {
      const label = this._rows.find(`${source}/${stat}`)?.getComponent(Label);
      if (label) {
        // Each number is rounded down on its own: rows of 10.6 and 5.6 show 10 and 5, while their
        // total of 16.2 shows 16.
        label.text = Math.floor(value);
      }
    }
  }
}

function sourcesOf(general: GeneralData): Record<string, Stats> {
  const { general_json: row } = general;
  const { fightForceAttrs } = Account.get().role.general;
  // Without a static row the base is 0 and the level row carries the whole value: 80 splits into
  // 60 and 20 with a base of 60, else into 0 and 80.
  const base = {
    leader: row?.leader ?? 0,
    attack: row?.strength ?? 0,
    mental: row?.intellect ?? 0,
  };
  return {
    base,
    level: {
      leader: general.leader - base.leader,
      attack: general.attack - base.attack,
      mental: general.mental - base.mental,
    },
    tavern: {
      leader: general.tavern_add_leader,
      attack: general.tavern_add_attack,
      mental: general.tavern_add_mentality,
    },
    bonds: {
      leader: general.sworn_add_leader,
      attack: general.sworn_add_attack,
      mental: general.sworn_add_mental,
    },
    horses: {
      leader: fightForceAttrs?.horseLeaderAttr ?? 0,
      attack: fightForceAttrs?.horseAttackAttr ?? 0,
      mental: fightForceAttrs?.horseMentalityAttr ?? 0,
    },
  };
}
