/*
 * Lays out the screen after a battle: the outcome in brush letters, the losses of both sides,
 * rewards, the three deciding generals and ways to more power. BattleResultView on the root gets
 * the reward prefab and the paths of two lists, while SideLossView and DeedView sit on the nodes
 * of their own blocks. Sprites without a path and texts without a value are left to be filled at
 * run time. Children are listed from back to front, so the field comes first and the panels with
 * buttons come late.
 */
import { Align, BlockInput, BRUSH_FONT, Button, Label, Mask, Picture, Sprite } from '@/engine';
import { BattleResultView } from '@/modules/battle/BattleResultView';
import { DeedView } from '@/modules/battle/DeedView';
import { SideLossView } from '@/modules/battle/SideLossView';
import { TrophyNodes } from '@/modules/battle/TrophyNodes';
import {
  Bar,
  GOLD_LETTERS,
  GoldButton,
  GreenButton,
  HeadFrame,
  INK,
  NewsPlace,
  Note,
  Part,
  Text,
  Title,
  Value,
} from '@/theme';
import rewardItem from './battle_reward_item';

/** Receivers of a shared report, by the numbers of their channels. */
const CHANNELS = [
  [1, '世界'],
  [2, '国家'],
  [3, '军团'],
] as const;
/**
 * Shared by the two lists of ways, so each holds item_0 to item_3. The large list steps by 150 and
 * ends at 450, the small one steps by 100 and ends at 300. Their paths are spelled out in
 * _layouts, so renaming one of these nodes means changing the path too.
 */
const WAYS = [0, 1, 2, 3];

/**
 * Texts and bar share their edges: the bar is 250 wide around x 27, so it runs from -98, where
 * name and caption begin, to 152, where the number ends. A new width has to shift x by half the
 * change. The bar starts full.
 */
const Loss = ({ name, colour, x }: { name: string; colour: 'blue' | 'red'; x: number }) => (
  <node name={name} x={x} y={72}>
    <SideLossView />
    <HeadFrame name="head" size={66} x={-140} />
    <Text name="name" size={21} align="left" width={250} shrink x={-98} y={24} />
    <Note text="损失" align="left" x={-98} y={-2} />
    <Text name="loss" size={21} color={INK.loss} align="right" x={152} y={-2} />
    <Bar name="bar" colour={colour} width={250} progress={1} x={27} y={-25} />
  </node>
);

/** Places of the deciding generals; the greatest one is the large figure. */
const DEEDS = [
  { rank: '首功', x: -134, size: 52, stands: false },
  { rank: '次功', x: 202, size: 40, stands: true },
  { rank: '三功', x: 494, size: 40, stands: true },
] as const;

/** The flags on the back of the first of them; the last one is in front. */
const TROPHIES = [
  [-440, 30, 62, 1],
  [-430, 34, 41, 1.05],
  [-418, 40, 20, 1.14],
] as const;

/**
 * The rank is caption and node name at once, so a new wording renames the node as well. In the
 * window the figure hangs from y 88, the upper edge of a mask 176 high, so whatever reaches below
 * the window is cut off. For the first place the window stays inactive, and the figure is the
 * large hero node instead.
 */
const DeedNode = ({ rank, x, size, stands }: (typeof DEEDS)[number]) => {
  // Shared by name, soldiers and bar, which therefore end on one line: size 52 gives 171.6, size
  // 40 gives 132. The soldiers get 46 less, which leaves room for the kind on their left. The bar
  // is placed by its middle, hence its x at half the width.
  const width = size * 3.3;
  return (
    <node name={rank} x={x}>
      <DeedView />
      <TrophyNodes name="trophy" x={-70} y={-101} angle={8} scale={0.52} />
      <Text name="trophies" size={18} outline={3} x={-146} y={18} />
      <node name="window" size={[164, 176]} x={-76} y={-89} active={stands}>
        <Mask />
        <node name="figure" anchor={[0.5, 1]} scale={0.54} x={-8} y={88}>
          <Sprite />
        </node>
      </node>
      <node size={[size * 2.7, size * 0.9]} x={size * 1.25} y={-2}>
        <Picture sizing="custom" path="ui/scenes/result/rank" />
        <Title text={rank} size={Math.round(size * 0.6)} />
      </node>
      <Title name="name" size={size} align="left" width={width} y={-48} />
      <Note name="kind" size={20} align="left" y={-96} />
      <Value name="soldiers" size={24} align="right" width={width - 46} shrink x={width} y={-96} />
      <Bar name="bar" width={width} x={width / 2} y={-130} />
    </node>
  );
};

/** A way to more power: a sign that leads there, and its name. */
const Way = ({ index, size, step }: { index: number; size: number; step: number }) => (
  <node name={`item_${index}`} size={[step - 12, size * 1.5]} x={index * step}>
    <node size={[size, size]} y={size * 0.23}>
      <Sprite sizing="custom" />
    </node>
    <Text size={size > 60 ? 21 : 18} y={-size * 0.58} outline={2} />
    <Button />
  </node>
);

/**
 * Both lists of ways and the board behind the small one start inactive, so nothing of them shows
 * until one is switched on. The share buttons carry their channel in the name, share_1 to share_3,
 * and get no click here, unlike replay and sure. They stand at 116, 206 and 296 and are 82 wide,
 * which leaves gaps of 8.
 */
export default (
  <node name="battle_result_view" size="full">
    <BattleResultView _rewardPrefab={rewardItem} _layouts={['ways/items', 'result_info/help']} />
    <BlockInput />
    <node name="field" size={[1600, 900]}>
      <Sprite />
    </node>
    <node name="trophies">
      {TROPHIES.map(([x, y, angle, scale]) => (
        <TrophyNodes x={x} y={y} angle={angle} scale={scale} />
      ))}
    </node>
    <node name="band" size={[1200, 300]} anchor={[0, 0.5]} x={-230} y={-28}>
      <Picture sizing="custom" path="ui/scenes/result/band" />
    </node>
    <node name="stroke" x={200} y={234}>
      <Sprite />
    </node>
    <node name="hero" anchor={[0.5, 1]} scale={1.46} x={-378} y={398}>
      <Sprite />
    </node>
    <node name="head" size={[400, 56]}>
      <Align left={20} top={0} />
      <node name="news" size={[400, 36]}>
        <NewsPlace />
      </node>
    </node>
    <node name="men" x={-360} y={-210}>
      <Sprite />
      {[-240, 174].map((x, index) => (
        <node name={`letter_${index}`} x={x} y={79} color={0xfdeec4}>
          <Label fontFamily={BRUSH_FONT} fontSize={32} outlineWidth={5} outlineColor={0x2d0806} />
        </node>
      ))}
    </node>
    <node name="outcome" x={152} y={234}>
      <Label
        fontFamily={BRUSH_FONT}
        fontSize={150}
        lineHeight={204}
        letterSpacing={15}
        gradient={GOLD_LETTERS}
        outlineWidth={6}
        outlineColor={0x1a0b07}
      />
    </node>
    <Part part="ui/kit/stampFrame" name="stamp" size={[128, 66]} angle={12} x={442} y={228}>
      <node name="text" color={0xffdfa8}>
        <Label fontFamily={BRUSH_FONT} fontSize={46} />
      </node>
    </Part>
    <Part part="ui/kit/shade" size={[1600, 110]} scale={[1, -1]} y={-305}>
      <Align bottom={0} />
    </Part>
    <node name="result_info">
      <Loss name="own" colour="blue" x={54} />
      <Loss name="foe" colour="red" x={428} />
      <node name="rewards" x={240} y={-54} />
      <node name="deeds">
        {DEEDS.map((deed) => (
          <DeedNode {...deed} />
        ))}
      </node>
      <node name="help" x={15} y={-54} active={false}>
        {WAYS.map((index) => (
          <Way index={index} size={72} step={150} />
        ))}
      </node>
      <node name="buttons" y={-292}>
        <GreenButton name="btn_replay" text="重播" size={[130, 58]} x={-74} click="onReplay" />
        <node name="share_list">
          <Text text="分享" size={21} outline={4} x={33} />
          {CHANNELS.map(([channel, text], index) => (
            <GreenButton
              small
              name={`share_${channel}`}
              text={text}
              size={[82, 46]}
              x={116 + index * 90}
            />
          ))}
        </node>
        <GoldButton name="btn_sure" text="确定" size={[220, 70]} x={492} click="onSure" />
      </node>
    </node>
    <node name="ways" x={-405} y={-319}>
      <Align bottom={41} />
      <node name="board" x={-140} active={false}>
        <Part part="ui/kit/menuBoard" size={[758, 86]} scale={[-1, 1]} />
      </node>
      <node name="items" x={-177} y={3} active={false}>
        {WAYS.map((index) => (
          <Way index={index} size={48} step={100} />
        ))}
      </node>
    </node>
  </node>
);
