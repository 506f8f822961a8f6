/*
 * Draws a raid in progress: a map with its strongholds, the one under attack in the middle of
 * interest, the members at the left and their generals along the bottom. The order of the nodes
 * makes the shade, as the other camps come before the focus picture and the marked stronghold
 * after it. Camps with no attacks left get the taken picture and a seal, the others a count out of
 * 3. The figures in the head bar are plain text and are not worked out from CAMPS or MEMBERS.
 */
import {
  GreenButton,
  HeadBar,
  HeadFrame,
  INK,
  ListRow,
  Part,
  RoundButton,
  Seal,
  Text,
  Title,
} from '@/theme';
import { MAP, STRONGHOLDS } from '../scenes/raid';
import { at, NamedHead, Pic, Pin } from './kit';

/** How far the map is drawn to the left and up. */
const [LEFT, UP] = [320, 150];
/**
 * Gives the screen position of a stronghold. The land picture is moved by the same LEFT and UP, so
 * camps stay on their ground when these two change. A stronghold at 820, 500 on the map would
 * stand at 500, 350 on the screen.
 */
const spot = (index: number) => {
  // The numbers in CAMPS and MARKED are used directly as indices, counted from zero, with nothing
  // taken off. The exclamation mark silences the type check alone, so a number beyond the end of
  // STRONGHOLDS throws here, when the list is unpacked.
  const [x, y] = STRONGHOLDS[index]!;
  return at(x - LEFT, y - UP);
};

/** Number, name and how many attacks it still stands. */
const CAMPS = [
  [1, '竹林伏兵', 0],
  [2, '断桥守军', 0],
  [3, '毒泉祭司', 0],
  [5, '藤甲先锋', 0],
  [7, '飞瀑关', 3],
] as const;
/** The leader has marked this stronghold for all. */
const MARKED = 6;

/**
 * Each row holds a member's face, shown name and power, then the general in the fight and that
 * general's quality. The list at the left reads the first three and the bottom row the last two,
 * so both keep the same order: the second member stands at y 118 + 96 = 214, with the general at x
 * 500 + 108 = 608. The first row must be the player, since index 0 gets the own look and the
 * laurel crown, while the others get the button to remove them.
 */
const MEMBERS = [
  ['赵云', '[洛阳]百战老将', '358万', '关羽', 5],
  ['甘宁', '[江夏]锦帆游侠', '342万', '张飞', 4],
  ['黄忠', '[长沙]老当益壮', '336万', '黄忠', 3],
  ['孙尚香', '[秣陵]弓腰姬', '329万', '孙尚香', 5],
  ['典韦', '[谯县]古之恶来', '351万', '典韦', 5],
] as const;

/** Five flags before one stronghold; all else lies in the shade. */
export default (
  <node name="raid" size="full">
    <Pic
      path="ui/scenes/raid/land"
      size={[MAP.width, MAP.height]}
      {...at(MAP.width / 2 - LEFT, MAP.height / 2 - UP)}
    />
    {CAMPS.map(([index, name, left]) => (
      <node {...spot(index)}>
        <Pic path={`ui/scenes/campaign/${left ? 'camp/越' : 'taken'}`} size={[400, 300]} y={70} />
        <Part part="ui/kit/plate" size={[136, 30]} y={-46}>
          <Text text={name} size={18} color={left ? INK.cream : INK.sand} x={-18} />
          {left ? (
            <Text text={`${left}/3`} size={18} color={INK.gold} x={46} />
          ) : (
            <Seal text="破" size={[26, 26]} x={48} />
          )}
        </Part>
      </node>
    ))}
    <Pic path="ui/scenes/raid/focus" size={[1280, 720]} />
    <node {...spot(MARKED)}>
      <Pic path="ui/scenes/raid/siege" size={[680, 600]} y={90} />
      <Pic path="ui/scenes/boards/pinGlow" size={[380, 380]} color={0xff7a48} x={54} y={178} />
      <Pin who="华雄" size={170} x={54} y={184} />
      <Part part="ui/kit/titlePlaque" size={[276, 56]} x={54} y={86}>
        <Title text="虎头寨" size={36} x={-34} y={1} />
        <Text text="2/3" size={24} color={INK.gold} outline={4} outlineColor={0x5a130d} x={68} />
      </Part>
    </node>

    <HeadBar title="讨伐">
      <Text text="山越势力" size={24} color={INK.heading} align="left" x={-406} y={2} />
      <Text text="攻破" color={INK.sand} align="left" x={-268} y={2} />
      <Text text="6/10" size={22} color={INK.gold} align="left" x={-220} y={2} />
      <Text text="协助" color={INK.sand} align="left" x={-140} y={2} />
      <Text text="1/4" size={22} color={INK.gold} align="left" x={-92} y={2} />
    </HeadBar>
    {MEMBERS.map(([face, name, power], index) => (
      <ListRow kind={index ? 'plain' : 'own'} size={[246, 90]} {...at(130, 118 + index * 96)}>
        <HeadFrame size={74} picture={`head/${face}`} x={-80} />
        <Text
          text={name}
          size={18}
          align="left"
          color={0xffffe6}
          width={154}
          shrink
          x={-36}
          y={22}
        />
        <Text text={`战力${power}`} size={18} align="left" color={0xfeffaa} x={-36} y={-18} />
        {index ? (
          <GreenButton small text="踢出" size={[62, 40]} x={86} y={-18} />
        ) : (
          <Pic path="glyph/laurel-crown/gold" size={[34, 34]} x={-106} y={32} />
        )}
      </ListRow>
    ))}

    <Part part="ui/kit/shade" size={[1280, 110]} scale={[1, -1]} y={-305} />
    <Part part="ui/kit/menuBoard" size={[900, 84]} x={190} y={-318} />
    {MEMBERS.map(([, , , general, quality], index) => (
      <NamedHead name={general} quality={quality} size={96} {...at(500 + index * 108, 656)} />
    ))}
    <RoundButton radius={30} icon="exit" caption="离开" {...at(1080, 662)} />
    <RoundButton radius={58} icon="formation" caption="布阵" {...at(1213, 650)} />
  </node>
);
