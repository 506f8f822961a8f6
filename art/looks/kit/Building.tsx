import type { PrefabContent } from '@/engine';
import {
  Chip,
  CloseButton,
  GoldButton,
  INK,
  Part,
  RoundButton,
  SpeechBubble,
  Text,
  TitlePlaque,
  Value,
} from '@/theme';
import { at, Pic } from './place';

/** The middle of the board at the right. */
export const BOARD = 1018;

/** A name and its glyph. */
type Sign = readonly [name: string, glyph: string];

interface BuildingProps {
  title: string;
  /** The name of its picture. */
  site: string;
  level: number;
  /** What it is for, in the words of the master builder. */
  says: string;
  functions: readonly Sign[];
  price: string;
  time: string;
  /** Nothing is missing: the order can be given. */
  isReady?: boolean;
  /** What the next level brings and needs. */
  children: PrefabContent;
}

/** One comes near to a building: it stands on its own ground, and the master builder waits for the order. */
export const Building = ({ isReady = true, ...building }: BuildingProps) => (
  <node name="building" size="full">
    <Pic path="ui/scenes/building/city" size={[1600, 900]} color={0x453a34} />
    <Pic
      path={`images/modules/main_city/build_icon/${building.site}_1`}
      size={[1116, 588]}
      {...at(640, 386)}
    />
    <Pic path="ui/scenes/building/builder" size={[232, 264]} {...at(196, 550)} />
    <Part part="ui/kit/pictureFrame" size={[1132, 604]} {...at(640, 386)} />
    <SpeechBubble text={building.says} size={[284, 92]} {...at(238, 372)} />
    {building.functions.map(([name, glyph], index) => (
      <RoundButton
        radius={30}
        icon={`glyph/${glyph}/gold`}
        caption={name}
        {...at(342 + index * 90, 618)}
      />
    ))}
    <Part part="ui/kit/panelPlain" size={[340, 548]} {...at(BOARD, 394)} />
    <Value text={`<Lv.${building.level}>`} size={32} {...at(BOARD - 76, 164)} />
    <Part part="ui/kit/arrow" size={[20, 26]} {...at(BOARD + 10, 164)} />
    <Text text={`${building.level + 1}级`} size={32} color={INK.gain} {...at(BOARD + 80, 164)} />
    {building.children}
    <Chip size={[138, 40]} {...at(BOARD - 74, 562)} />
    <Pic path="ingot/silver" size={[38, 38]} {...at(BOARD - 134, 560)} />
    <Value text={building.price} size={22} {...at(BOARD - 66, 562)} />
    <Chip size={[138, 40]} {...at(BOARD + 84, 562)} />
    <Pic path="glyph/flat-hammer/steel" size={[34, 34]} {...at(BOARD + 30, 561)} />
    <Text text={building.time} size={20} {...at(BOARD + 94, 562)} />
    <GoldButton text="升级" size={[304, 64]} interactable={isReady} {...at(BOARD, 624)} />
    <TitlePlaque text={building.title} {...at(640, 86)} />
    <CloseButton {...at(1198, 92)} />
  </node>
);
