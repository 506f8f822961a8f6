// Prints what a newcomer's first hour on the practice server brings, minute by minute:
// npx tsx tools/firstHour/main.ts [minutes]
import { play } from '@test/playFeatures';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Game } from '../../practice/game/Game';
import { FIRST_GENERAL, Newcomer } from './Newcomer';

const minutes = Number(process.argv[2] ?? 60);
let now = Date.now();
Date.now = () => now;

const { features } = await Game.open();
const newcomer = new Newcomer(play([...features], false, FIRST_GENERAL), (seconds) => {
  now += seconds * 1000;
});
const { diary, player } = newcomer;
console.log('minute  level  silver in, out, left   merit  what was won');
for (let minute = 0; minute < minutes; minute++) {
  while (diary.minute === minute) {
    newcomer.playOn();
    // Messages after a request arrive a moment later.
    await null;
  }
  const numbers = [
    minute + 1,
    player.level,
    ...diary.silverOf(minute),
    player.goods.get(Kind.COIN),
    player.goods.get(Kind.MILITARY),
  ];
  const joys = diary.joysOf(minute).join(', ');
  console.log(numbers.map((one) => String(one).padStart(7)).join(''), '', joys);
}
console.log(Object.fromEntries(diary.account));
process.exit();
