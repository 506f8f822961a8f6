// Prints what weeks on the practice server bring a lord who comes twice a day:
// npx tsx tools/longGame/main.ts [days] [seed] [habits that he does not have, such as stable,souls]
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Dice } from '../../practice/battle/Dice';
import { Weeks } from './Weeks';
import { worthOfFeatures } from './worth';

const [days = 30, seed = 1] = process.argv.slice(2, 4).map(Number);
const without = process.argv[4]?.split(',');
const SHOWN = [Kind.COIN, Kind.FOOD, Kind.GOLD, Kind.MILITARY];
const WIDTHS = [3, 7, 9, 9, 6, 12, 12, 8, 10];

// The tables' own time, if nobody wants another one
process.env.PRACTICE_SPEED ??= '1';
let now = new Date('2027-01-04T08:00:00Z').getTime();
Date.now = () => now;
const dice = new Dice(seed);
Math.random = () => dice.next();

const weeks = await Weeks.begin((seconds) => {
  now += seconds * 1000;
}, without);
const { lord } = weeks;
const { player } = lord;
console.log(
  'day  level    power  chapter floor      silver        food    gold     merit  the city lacks',
);
for (let day = 1; day <= days; day++) {
  await weeks.playDay();
  const numbers = [day, player.level, lord.power, lord.chapter, player.towerFloor];
  const goods = SHOWN.map((kind) => player.goods.get(kind));
  const row = [...numbers, ...goods].map((one, i) => String(one).padStart(WIDTHS[i])).join('');
  console.log(row, '', lord.lacks);
}
console.log('silver by its sources', Object.fromEntries(lord.diary.account));
console.log(
  'days at one level',
  weeks.stops
    .slice(0, 8)
    .map((stop) => stop.join(': '))
    .join(', '),
);
console.log('days in a row without a victory', weeks.longestLull);
const idle = [...weeks.idle].map(([kind, days]) => `${Kind[kind]} ${days.toFixed(1)}`);
console.log('goods for so many days', idle.join(', '));
const worth = [...worthOfFeatures(player)].map(
  ([feature, part]) => `${feature} ${part.toFixed(2)}`,
);
console.log('what his army falls to without', worth.join(', '));
process.exit();
