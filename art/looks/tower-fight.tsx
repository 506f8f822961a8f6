/*
 * Draws one floor of the tower during a fight, with guards on the stairs, the hero among them, and
 * reports and boosts in panels. BEATEN drives the scene: it decides which guards lie dead, where
 * the hero stands and which guard wears the ring and the attack button. Figures are drawn from the
 * far end of the stairs to the near one, so nearer ones cover those behind.
 */
import {
  CheckBox,
  CloseButton,
  GoldButton,
  GreenButton,
  Heading,
  INK,
  Part,
  RoundButton,
  Stars,
  Text,
  Title,
} from '@/theme';
import { guardAt } from '../scenes/tower';
import { at, Pic, Soldier, Standing } from './kit';

/** How many guards are beaten. */
const BEATEN = 4;
/**
 * Taken in turn by index % 3, so guard 4 carries a sword.
 */
const KINDS = ['spear_purple', 'sword_purple', 'axe_purple'];

/**
 * Indices below BEATEN, here 0 to 3, show the fallen frame and are faded to 153 of 255. Guard 4 is
 * the first one still standing.
 */
const Guard = ({ index }: { index: number }) => {
  const [x, y] = guardAt(index);
  return (
    <Soldier
      kind={KINDS[index % 3]!}
      frame={index < BEATEN ? 'dead_2' : 'idle_0'}
      opacity={index < BEATEN ? 153 : 255}
      x={x}
      y={y}
      scale={1.9}
    />
  );
};

/** The newest on top. */
const REPORTS = [
  ['守卫4', '胜利'],
  ['守卫3', '胜利'],
  ['守卫3', '失败'],
  ['守卫2', '胜利'],
  ['守卫2', '失败'],
  ['守卫1', '胜利'],
] as const;

/**
 * The hero stands by the guard beaten last, so BEATEN must be at least 1; with 0 this would ask
 * for place -1. The two lists of guards below are split by hand at the same point, to draw the
 * hero between guard 4 and guard 3, and have to move along with BEATEN.
 */
const [heroX, heroY] = guardAt(BEATEN - 1);
/**
 * The next opponent: the ring lies at the feet, and halo and button hang 138 above.
 */
const [nextX, nextY] = guardAt(BEATEN);
/**
 * Guards take places 0 to 8, which leaves 9 for the guardian.
 */
const [lastX, lastY] = guardAt(9);

/** The stairs of one floor: guard after guard, up to its guardian. */
export default (
  <node name="tower_fight" size="full">
    <Pic path="ui/scenes/tower/stairs" size={[1600, 900]} />
    <Pic path="ui/scenes/boards/groundRing" size={[120, 44]} {...at(nextX, nextY)} />
    <Standing who="文丑" x={lastX} y={lastY + 6} scale={0.3} />
    {[8, 7, 6, 5, 4].map((index) => (
      <Guard index={index} />
    ))}
    <Standing who="关羽" x={heroX - 28} y={heroY + 21} scale={0.32} />
    {[3, 2, 1, 0].map((index) => (
      <Guard index={index} />
    ))}
    <Pic path="ui/scenes/boards/halo" size={[96, 96]} {...at(nextX, nextY - 138)} />
    <RoundButton colour="red" radius={25} icon="征战" {...at(nextX, nextY - 138)} />

    <Part part="ui/kit/titlePlaque" size={[230, 58]} {...at(640, 44)}>
      <Title text="第57层" size={36} y={1} />
    </Part>
    <RoundButton radius={24} icon="help" {...at(792, 44)} />
    <CloseButton {...at(1246, 34)} />

    <Part part="ui/kit/panelPlain" size={[330, 262]} {...at(181, 147)}>
      <Heading text="战报" width={300} y={100} />
      {REPORTS.map(([guard, end], index) => (
        <node y={64 - index * 32}>
          <Text text="主公" size={18} color={0xfff600} align="left" x={-142} />
          <Text
            text={`挑战[${guard}]${end}`}
            size={18}
            color={end === '胜利' ? 0x00ff6c : 0xff667c}
            align="left"
            x={-100}
          />
          <Pic path="ui/sign/战报" size={[26, 26]} x={132} />
        </node>
      ))}
    </Part>

    <Part part="ui/kit/panelPlain" size={[446, 142]} {...at(1042, 634)}>
      <Text text="攻击" color={INK.sand} x={-164} y={34} />
      <Stars value={3} size={22} x={-82} y={34} />
      <Text text="防御" color={INK.sand} x={34} y={34} />
      <Stars value={2} size={22} x={116} y={34} />
      <GreenButton small text="普通鼓舞" size={[130, 46]} x={-138} y={-26} />
      <GoldButton small text="元宝鼓舞" size={[130, 46]} y={-26} />
      <CheckBox x={94} y={-26} />
      <Text text="自动战斗" align="left" x={118} y={-26} />
    </Part>
  </node>
);
