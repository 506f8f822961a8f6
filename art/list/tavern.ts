import type { List } from '../paint/List';
import { textsOf } from '../paint/tables';

/** Guests who are no generals; those are seated as at a feast. */
const guests = textsOf('NPCDialog', 'icon').filter((icon) => icon.includes('/tavern_'));
const LAYERS = ['{body,cup}'];

/** The tavern on an evening, and who comes there. */
export default {
  pictures: {
    'ui/scenes/tavern': ['{room,lantern,mat,table,name,halo,cords}', 'ware/{ewer,dish,jar,cup}'],
    ...Object.fromEntries(
      guests.map((icon) => [`ui/scenes/feast/guest/${icon.replace('General/', '')}`, LAYERS]),
    ),
  },
  clips: ['effect/ui/tavern/{QT008_2,QT099}'],
  like: { 'effect/ui/tavern/QT008_2': 'effect/ui/QT267' },
} satisfies List;
