/*
 * Composes the game of smashing jars: a stall with shelves of jars, a board with prizes and the
 * bomb, tabs for the three levels, and the mallets and bursts for the blows. Jars, stall, grounds,
 * broken pieces and tabs are all listed from `LEVELS`, so one index means the same level
 * throughout. `ClickBox` and `JarStall` sit on the node `clickBox` and get paths relative to it.
 * Mallets, bursts, bomb and its flash start hidden and are kept in the tree for use.
 */
import { CommonHead } from '@/core/common/CommonHead';
import { onScreen } from '@/core/common/onScreen';
import { Speaker } from '@/core/common/Speaker';
import { ToastPlace } from '@/core/common/ToastPlace';
import { BlockInput, Layout } from '@/engine';
import { ClickBox } from '@/modules/jar/ClickBox';
import { HitTankView } from '@/modules/jar/HitTankView';
import { JarBody } from '@/modules/jar/JarBody';
import { JarBomb } from '@/modules/jar/JarBomb';
import { JarBurst } from '@/modules/jar/JarBurst';
import { JarCloths } from '@/modules/jar/JarCloths';
import { JarMallet } from '@/modules/jar/JarMallet';
import { JarPrize } from '@/modules/jar/JarPrize';
import { JarPrizes } from '@/modules/jar/JarPrizes';
import { JarShelves } from '@/modules/jar/JarShelves';
import { JarStall } from '@/modules/jar/JarStall';
import { JarTalk } from '@/modules/jar/JarTalk';
import { LEVELS, STALL } from '@/modules/jar/levels';
import { SHELVES } from '@/modules/jar/shelves';
import {
  GreenButton,
  Heading,
  ItemFrame,
  Note,
  ON_PAPER,
  Part,
  RedButton,
  RedDot,
  SpeechBubble,
  Stamp,
  Text,
  Tooltip,
  TopTabs,
  Value,
  Well,
} from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * Shown both beside the price of the bomb on the board and beside the price of a blow on the sign.
 */
const GOLD = 'images/common/icon/res_2';
/** The cloths hang from the post to beyond the left edge, and end at the edge of their shelf. */
const CLOTH = { size: [1080, 204], x: 378, below: 20 } as const;
/** Mallets, as many as there can be quick blows. */
const HANDS = [0, 1, 2];
/**
 * Side of a prize cell. The dim cover is 6 smaller, which leaves a rim of 3 of the frame visible
 * around it.
 */
const CELL = 68;

/**
 * One cell of the board, handed to `JarPrizes` as its `_rewardItem`. The cover, the stamp and the
 * tooltip start hidden. The tooltip is 52 high with its middle at 60, so its lower edge is at 34,
 * just the upper edge of the cell, and it doesn't cover the prize.
 */
const Prize = () => (
  <ItemFrame name="prize" size={CELL}>
    <JarPrize />
    <Part part="ui/kit/dim" name="get_icon" size={[CELL - 6, CELL - 6]} active={false} />
    <Stamp name="geted" text="已得" size={[62, 32]} active={false} />
    <Tooltip name="tips" size={[190, 52]} y={60} active={false}>
      <Text name="label" width={170} shrink />
    </Tooltip>
  </ItemFrame>
);

/**
 * The scene behind the board, in layers from back to front: ground, bursts, jars, cloths. The
 * cloths have to come after the jars to hide them. Each is anchored at its lower edge, so it is
 * placed by where it ends: at the foot of its shelf plus 20. `SHELVES` gives both the number of
 * cloths and their names, so the paths for `JarCloths` keep in step with the nodes.
 */
const Fair = () => (
  <node name="fair" size="full">
    <Pic name="bg" path="" size={[1600, 900]} />
    {HANDS.map((hand) => (
      <node name={`burst_${hand}`} active={false}>
        <JarBurst />
        <Pic name="flash" path={`${STALL}flash`} size={[430, 430]} />
        <Pic name="shards" path="" size={[360, 360]} />
      </node>
    ))}
    <node name="jars" size="full">
      <JarShelves
        _gzItem={LEVELS.map((level) => <JarBody level={level} />)}
        _breakGz={LEVELS.map((level) => `${STALL}broken/${level}`)}
      />
    </node>
    <node name="refshBG" size="full">
      <JarCloths _cloths={SHELVES.map((_, shelf) => `cloth_${shelf}`)} />
      {SHELVES.map(({ foot }, shelf) => (
        <Pic
          name={`cloth_${shelf}`}
          path=""
          size={CLOTH.size}
          anchor={[0.5, 0]}
          {...onScreen(CLOTH.x, foot + CLOTH.below)}
        />
      ))}
    </node>
  </node>
);

/** Board with the possible contents of the jars, and other actions. */
const Board = () => (
  <Part part="ui/kit/panelPlain" name="board" size={[322, 572]} {...onScreen(1106, 416)}>
    <JarPrizes _rewardItem={<Prize />} />
    <Heading text="奖励" width={292} y={250} />
    <Pic name="box_list_bg" path="" size={[298, 302]} y={79} />
    <Well size={[292, 92]} y={-132}>
      <Pic path={`${STALL}bomb`} size={[104, 104]} x={-94} y={8} />
      <Note text="炸开所有罐子" size={20} align="left" x={-38} y={18} />
    </Well>
    <node name="boom" y={-148}>
      <Pic path={GOLD} size={[34, 34]} x={-20} />
      <Value name="costBombGoldLable" size={24} align="left" x={4} y={-1} />
    </node>
    <Part part="ui/kit/goldTag" name="boomGate" size={[112, 30]} x={20} y={-150}>
      <Text text="VIP6 可用" {...ON_PAPER} />
    </Part>
    <GreenButton
      name="btn_history"
      text="#17241#"
      size={[88, 56]}
      x={-100}
      y={-226}
      click="_showMyReward"
    />
    <GreenButton
      name="btn_reset"
      text="#1231#"
      size={[88, 56]}
      x={-8}
      y={-226}
      click="_rockerClick"
    >
      <RedDot x={38} y={22} active={false} />
    </GreenButton>
    <RedButton name="bombBtn" text="炸弹" size={[108, 60]} x={94} y={-226} click="bombClick" />
    <node name="rewardBox" y={79} />
    <node name="flights" />
  </Part>
);

/** Sign on the roof with the price of the next blow. */
const Price = () => (
  <>
    <Pic path="ui/scenes/boards/name" size={[196, 92]} {...onScreen(824, 107)} />
    <node name="price" size={[0, 40]} {...onScreen(824, 113)}>
      <Layout type="horizontal" fits spacing={8} />
      <Text name="blow" text="一锤" size={22} />
      <Pic name="gold_icon" path={GOLD} size={[36, 36]} />
      <Value name="costHammerGoldLable" size={26} />
    </node>
  </>
);

/**
 * A mallet and a burst with the same number belong together, since both lists come from `HANDS`;
 * the bursts lie inside `fair`, hence the longer path. Mallets, bomb and tabs come after the board
 * and so lie above it. The tabs take their node names from `LEVELS`, which is what makes
 * `lvl_select/` plus the level a valid path for `ClickBox`; the three captions must stay in the
 * same order. Toasts and head stand outside `clickBox`, after it, and so stay on top even of the
 * bomb's flash, which is 3200 wide.
 */
export default (
  <node name="HitTankUI" size="full">
    <HitTankView />
    <BlockInput />
    <node name="clickBox" size="full">
      <ClickBox _levels={LEVELS.map((level) => `lvl_select/${level}`)} />
      <JarStall
        _spfZgBg={LEVELS.map((level) => `${STALL}stall/${level}`)}
        _lvlBoxBg={LEVELS.map((level) => `${STALL}ground/${level}`)}
        _hammers={HANDS.map((hand) => `hammer_${hand}`)}
        _bursts={HANDS.map((hand) => `fair/burst_${hand}`)}
      />
      <Fair />
      <Price />
      <Board />
      {HANDS.map((hand) => (
        <Pic name={`hammer_${hand}`} path={`${STALL}mallet`} size={[236, 236]} active={false}>
          <JarMallet />
        </Pic>
      ))}
      <node name="bomb" size="full" active={false}>
        <JarBomb />
        <Pic name="ball" path={`${STALL}bomb`} size={[230, 230]} y={-60} />
        <Pic name="light" path={`${STALL}flash`} size={[3200, 3200]} x={-176} opacity={0} />
      </node>
      <TopTabs
        name="lvl_select"
        texts={['普通', '高级', '超级']}
        names={LEVELS}
        check="switchTankLvl"
        {...onScreen(87, 91)}
      />
      <node name="talk">
        <JarTalk />
        <Speaker />
        <SpeechBubble name="bubble" size={[212, 96]} />
      </node>
    </node>
    <node name="toasts" y={-300}>
      <ToastPlace />
    </node>
    <node name="head" size="full">
      <CommonHead title="砸罐子" />
    </node>
  </node>
);
