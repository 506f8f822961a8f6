/*
 * Lays out a cup window as one tree of nodes and hangs the logic on it: ChallengeView at the root,
 * CupHeader, CupGeneral and CupBets on their own groups. The layout and the components meet
 * through plain strings. CupGeneral looks for general_info/name and general_avatar/avatar below
 * its node, CupHeader for title and count_down, and the click and check props name handlers such
 * as onChange. A node or handler renamed on one side must be renamed on the other too. Seats,
 * bracket, battles and rules come in as prefabs on ChallengeView, while the chooser prefab goes to
 * CupGeneral.
 */
import choose from '@assets/prefabs/modules/arena/arena_choose_general_ui';
import row from '@assets/prefabs/modules/challenge/challenge_battle_row';
import battles from '@assets/prefabs/modules/challenge/challenge_battle_ui';
import explain from '@assets/prefabs/modules/challenge/challenge_explain_ui';
import seats from '@assets/prefabs/modules/challenge/challenge_fight_ui';
import bracket from '@assets/prefabs/modules/challenge/challenge_top_fight_ui';
import { CommonHead } from '@/core/common/CommonHead';
import { onScreen } from '@/core/common/onScreen';
import { ChallengeTypeEnum } from '@/core/enum/ChallengeEnum';
import { BlockInput, RichText, Sprite } from '@/engine';
import {
  CheckBox,
  GreenButton,
  INK,
  LowerEdge,
  Note,
  Part,
  Plate,
  RoundButton,
  ScrollArea,
  Text,
  Title,
  Value,
} from '@/theme';
import { Pic } from '@/theme/Pic';
import { ChallengeView } from './ChallengeView';
import { CupBets } from './CupBets';
import { CupGeneral } from './CupGeneral';
import { CupHeader } from './CupHeader';

/** The buttons at the upper right. */
const SIDE_WAYS = [
  ['chat', 'blue', 'chat', '聊天', 'onChat'],
  ['battle', 'green', '战报', '#cup.battles#', 'onBattles'],
  ['get_reward', 'red', '宝箱', '#cup.reward#', 'onGetReward'],
  ['explain', 'dark', 'help', '#cup.rules#', 'onExplain'],
] as const;

/** A name with what is to be said of it, at the upper left. */
const Honour = ({ name, text, x }: { name: string; text: string; x: number }) => (
  <Plate name={name} size={[206, 62]} {...onScreen(x, 98)}>
    <Note text={text} align="left" x={-90} y={14} />
    <Value name="times" size={18} align="right" width={96} shrink x={90} y={14} />
    <Text name="name" size={21} align="left" width={180} shrink x={-90} y={-13} />
  </Plate>
);

/**
 * What differs between the two cups; the rest of the layout is fixed. The status picture lies on
 * the same spot as the sign_in button, 640 by 650, and starts inactive, so the two are meant to
 * take turns. The side buttons are placed by their index, 86 apart from 880 on: the four stand at
 * 880, 966, 1052 and 1138, and a fifth would land at 1224 on a screen whose mirrored places are
 * reckoned from a width of 1280.
 */
interface CupWindowProps {
  /**
   * Becomes the name of the root node, under which the named children such as body, btns and bets
   * lie directly.
   */
  name: string;
  /**
   * Goes to CommonHead unchanged, so a text key works here just as far as CommonHead takes one. It
   * is separate from the title node in the header, which CupHeader fills with the stage.
   */
  title: string;
  /**
   * Used twice: ChallengeView gets it as cupType, and it picks the hint in tips_1, which is the
   * nation text for CHALLENGE_NATION and text 343 for any other value. CupHeader has no prop for
   * it and receives the cup as an argument of show.
   */
  cup: ChallengeTypeEnum;
}

/** The window of a cup, a duelling ground by night. Both cups have the same one. */
export const CupWindow = ({ name, title, cup }: CupWindowProps) => (
  <node name={name} size="full">
    <ChallengeView
      cupType={cup}
      _seatsPrefab={seats}
      _bracketPrefab={bracket}
      _rowPrefab={row}
      _battlesPrefab={battles}
      _explainPrefab={explain}
    />
    <BlockInput />
    <Pic path="ui/scenes/competition/night" size={[1600, 900]} />
    <node name="body" />

    <Honour name="champion" text="#300#" x={118} />
    <Honour name="my" text="#301#" x={332} />
    <node name="header" {...onScreen(640, 98)}>
      <CupHeader />
      <Part part="ui/kit/titlePlaque" size={[366, 62]} />
      <Pic path="ui/sign/achievement" size={[44, 44]} x={-128} y={1} />
      <Title name="title" size={34} width={250} x={24} y={-1} />
      <Plate size={[206, 30]} y={-46}>
        <Note text="#299#" size={18} align="left" x={-92} />
      </Plate>
      <Value name="count_down" text="00:00:00" align="left" x={-16} y={-46} />
    </node>

    <LowerEdge radius={72} {...onScreen(640, 650)} />
    <node name="general" {...onScreen(0, 688)}>
      <CupGeneral _choosePrefab={choose} />
      <node name="general_avatar" size={[84, 84]} x={52} y={16}>
        <Sprite sizing="custom" />
        <node name="avatar" size={[74, 74]}>
          <Sprite sizing="custom" />
        </node>
      </node>
      <node name="general_info">
        <Note text="#16143#" size={18} align="left" x={102} y={16} />
        <Text name="name" size={21} align="left" width={96} shrink x={144} y={16} />
        <Note text="#16144#" size={18} align="left" x={102} y={-14} />
        <Value name="power" text="0" size={20} align="left" width={96} shrink x={144} y={-14} />
      </node>
      <GreenButton
        small
        name="change_general"
        text="#348#"
        size={[88, 46]}
        x={290}
        click="onChange"
      />
    </node>
    <node name="bets">
      <CupBets />
      <RoundButton
        name="chip"
        colour="red"
        radius={31}
        icon="drum"
        caption="#4833#"
        click="onChip"
        {...onScreen(386, 660)}
      />
      <node name="chip_state" size={[84, 33]} {...onScreen(386, 616)}>
        <Sprite sizing="custom" />
      </node>
      <CheckBox
        name="auto_chip"
        text="#cup.auto#"
        textWidth={90}
        check="onAutoChipChange"
        {...onScreen(446, 668)}
      />
    </node>

    <Text
      name="battle_header"
      text="#16145#"
      size={20}
      color={INK.heading}
      {...onScreen(762, 687)}
    />
    <ScrollArea name="battles" size={[470, 62]} spacing={2} {...onScreen(1030, 687)} />

    <Part part="ui/kit/roundLarge" size={[116, 116]} {...onScreen(640, 650)} />
    <node name="btns">
      <RoundButton
        name="sign_in"
        radius={58}
        icon="征战"
        caption="#challenge.new.text13#"
        click="onSignIn"
        {...onScreen(640, 650)}
      />
      {SIDE_WAYS.map(([name, colour, icon, caption, click], index) => (
        <RoundButton
          name={name}
          colour={colour}
          radius={27}
          icon={icon}
          caption={caption}
          click={click}
          {...onScreen(880 + index * 86, 92)}
        />
      ))}
    </node>
    <node name="status" size={[136, 54]} {...onScreen(640, 650)} active={false}>
      <Sprite sizing="custom" />
    </node>
    <Text name="rewards_text" size={24} outline={4} color={INK.gold} {...onScreen(640, 552)} />
    <Note name="challenge_count" size={20} outline={4} {...onScreen(1040, 604)} active={false} />
    <Note
      name="tips_1"
      text={cup === ChallengeTypeEnum.CHALLENGE_NATION ? '#cup.tip.nation#' : '#343#'}
      size={20}
      outline={4}
      align="left"
      {...onScreen(16, 604)}
    />
    <Plate name="line" size={[330, 40]} {...onScreen(640, 566)} active={false}>
      <node name="tips">
        <RichText fontSize={21} lineHeight={30} />
      </node>
    </Plate>

    <CommonHead title={title} />
  </node>
);
