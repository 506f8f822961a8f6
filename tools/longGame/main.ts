// Prints what weeks on the practice server bring a lord who comes twice a day:
// npx tsx tools/longGame/main.ts [days] [seed]
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Dice } from '../../practice/battle/Dice';
import { Game } from '../../practice/game/Game';
import { Regular } from './Regular';
import { takeSeat } from './takeSeat';

const [days = 30, seed = 1] = process.argv.slice(2).map(Number);
const [HOUR, DAY] = [3600, 86_400];
const SITTING = 1200;

// The tables' own time, if nobody wants another one
process.env.PRACTICE_SPEED ??= '1';
let now = new Date('2027-01-04T08:00:00Z').getTime();
Date.now = () => now;
const dice = new Dice(seed);
Math.random = () => dice.next();

const regular = new Regular(takeSeat(await Game.open(), '常客'), (seconds) => {
  now += seconds * 1000;
});
const { diary, player } = regular;

async function playFor(seconds: number): Promise<void> {
  const end = diary.time + seconds;
  while (diary.time < end) {
    regular.playOn();
    // What follows a request is told behind it.
    await null;
  }
}

console.log('   day  level  power chapter floor  silver    food    gold   merit  the city lacks');
for (let day = 1; day <= days; day++) {
  for (const length of day === 1 ? [HOUR, SITTING] : [SITTING, SITTING]) {
    await playFor(length);
    regular.rest(DAY / 2 - length);
  }
  const numbers = [
    day,
    player.level,
    regular.power,
    regular.chapter,
    player.towerFloor,
    ...[Kind.COIN, Kind.FOOD, Kind.GOLD, Kind.MILITARY].map((kind) => player.goods.get(kind)),
  ];
  console.log(numbers.map((one) => String(one).padStart(8)).join(''), '', regular.lacks);
}
console.log(Object.fromEntries(diary.account));
process.exit();
