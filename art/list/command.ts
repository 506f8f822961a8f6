/*
 * Derives the soldiers' pictures from two tables: an elite force points to its soldier, whose
 * `file` names one captain and three men. The other pictures are written out by hand.
 */
import type { EliteForceRow } from '@/static_data/EliteForceJson';
import type { SoldierRow } from '@/static_data/SoldierJson';
import type { List } from '../paint/List';
import { tables } from '../paint/tables';

const { EliteForce } = tables.get('EliteForce') as { EliteForce: Record<string, EliteForceRow> };
/**
 * Keyed by the id that `connectSoldier` holds.
 */
const { Soldier } = tables.get('Soldier') as { Soldier: Record<string, SoldierRow> };
/**
 * The `!` checks nothing at run time: a force without its soldier row throws while this module
 * loads.
 */
const forces = Object.values(EliteForce).map(({ connectSoldier }) => Soldier[connectSoldier]!.file);

/** The muster ground of the elite forces, and the roads on which generals leave. */
export default {
  pictures: {
    'ui/scenes/command': [
      '{standard,backing}/{shu,wu,wei,qun}',
      '{ground,dust}',
      ...forces.flatMap((file) => [`captain/${file}`, `man/${file}/{0,1,2}`]),
    ],
    'ui/scenes/dispatch': [
      '{altar,puff}',
      'road/{1,2,3,4,5,6,7,8,9,10,11,12}',
      'horse/{still,0,1}',
      'wish/{73,74,75,76,77,78,79,80,81,82,83,any}',
    ],
    'images/material': ['jrbd_020'],
    'images/Command': ['{ui_d_986,ui_d_989}_{1,2,3,4,5}'],
  },
} satisfies List;
