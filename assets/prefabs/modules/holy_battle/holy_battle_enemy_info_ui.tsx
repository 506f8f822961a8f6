/*
 * Builds the dialog shown before a holy battle: the enemy with his words on the left, and on the
 * right the description, rewards, reward multiples and buttons. The view receives a `RewardCell`
 * as its reward item, and the horizontal layout in `nodeReward` spaces whatever cells are put
 * there. The multiples have their own panel component, which finds its toggles, texts and prices
 * through paths. The toast place comes last, just below the dialog, so messages draw above the
 * rest.
 */
import { ToastPlace } from '@/core/common/ToastPlace';
import { Button, Layout, Sprite } from '@/engine';
import { HolyBattleChooseDoublePanel } from '@/modules/holy_battle/HolyBattleChooseDoublePanel';
import { HolyBattleEnemyInfo } from '@/modules/holy_battle/HolyBattleEnemyInfoView';
import { RewardCell } from '@/modules/holy_battle/RewardCell';
import {
  CheckBox,
  DialogFrame,
  Dim,
  GreenButton,
  Heading,
  Note,
  PictureFrame,
  Plate,
  Radio,
  RadioGroup,
  RedButton,
  Text,
  Value,
  Well,
} from '@/theme';
import { Pic } from '@/theme/Pic';

const GOLD = 'images/common/icon/res_2';
/**
 * These numbers build both the node names and the paths given to the panel, so choice 2 is
 * `choices/toggle2` with its price at `choices/price2/label`. Renaming a node means changing its
 * path as well. The three path lists keep one order, so the same index always means the same
 * choice, and the first choice starts checked.
 */
const CHOICES = [1, 2, 3];
/**
 * Distance between choices: the radios stand at -204, -58 and 88, and each price 70 further right,
 * at -134, 12 and 158. The radio's text width of 104 is counted from its own place, so a wider
 * text or a smaller step would crowd the next choice.
 */
const STEP = 146;

/** Multiples of the rewards: a switch, and three choices with their prices. */
const Multiples = () => (
  <Well name="multiples" size={[458, 104]} x={155} y={-50}>
    <CheckBox
      name="toggleCost"
      text="#holybattle.lbl.text3#"
      textWidth={200}
      check="onToggleCost"
      x={-204}
      y={23}
    />
    <node name="nodeChooseDouble" size={[458, 104]}>
      <HolyBattleChooseDoublePanel
        _toggles={CHOICES.map((choice) => `choices/toggle${choice}`)}
        _texts={CHOICES.map((choice) => `choices/toggle${choice}/label`)}
        _prices={CHOICES.map((choice) => `choices/price${choice}/label`)}
      />
      <Note name="lblDoubleDesc" size={19} align="right" x={216} y={23} />
      <RadioGroup name="choices" check="onClickToggle" y={-22}>
        {CHOICES.map((choice, index) => (
          <>
            <Radio
              name={`toggle${choice}`}
              text=""
              textWidth={104}
              isChecked={index === 0}
              x={-204 + index * STEP}
            />
            <node name={`price${choice}`} x={-134 + index * STEP}>
              <Pic path={GOLD} size={[30, 30]} />
              <Value name="label" align="left" x={17} />
            </node>
          </>
        ))}
      </RadioGroup>
      <node name="btnChooseDouble" size={[458, 50]} y={-24}>
        <Button click="onClickOpen" pressScale={1} />
      </node>
    </node>
  </Well>
);

/**
 * The two refresh buttons share place, size and handler and differ in colour alone, so one should
 * show at a time; likewise the free-times note above them takes the same spot as the gold icon and
 * cost. In the multiples, `btnChooseDouble` lies over the row of choices as a later sibling, so
 * while active it takes the touches and calls `onClickOpen` before a radio can react. The enemy's
 * picture node, 850 by 700, is far larger than the niche behind it and is not masked.
 */
export default (
  <node name="holy_battle_enemy_info_ui" size="full">
    <HolyBattleEnemyInfo _prefabeRewardItem={<RewardCell />} />
    <Dim />
    <DialogFrame
      name="panel"
      size={[860, 468]}
      y={-26}
      titleName="lblTitle"
      close="btnClose"
      onClose="onClickClose"
    >
      <PictureFrame picture="ui/scenes/holy_battle/niche" size={[300, 386]} x={-254} y={16} />
      <node name="spIcon" size={[850, 700]} x={-254} y={73}>
        <Sprite sizing="custom" />
      </node>
      <Plate size={[328, 62]} x={-254} y={-190}>
        <Text name="lblTalk" width={306} lineHeight={26} />
      </Plate>
      <Text name="lblDesc" width={484} lineHeight={26} align="left" x={-74} y={168} />
      <Heading text="奖励" width={458} x={155} y={128} />
      <node name="nodeReward" size={[458, 84]} x={155} y={60}>
        <Layout type="horizontal" spacing={14} />
      </node>
      <Multiples />
      <node name="buttons" x={145} y={-166}>
        <Note name="lblFreeTimes" x={-125} y={40} />
        <Pic name="spGold" path={GOLD} size={[30, 30]} x={-142} y={40} />
        <Value name="lblCost" align="left" x={-122} y={40} />
        <GreenButton
          name="btnRefresh"
          text="#60102#"
          size={[170, 58]}
          x={-125}
          y={-4}
          click="onClickRefresh"
        />
        <RedButton
          name="btnRefresh2"
          text="#60102#"
          size={[170, 58]}
          x={-125}
          y={-4}
          click="onClickRefresh"
        />
        <RedButton
          name="btnAttack"
          text="#60103#"
          size={[220, 66]}
          x={125}
          y={2}
          click="onClickAttack"
        />
      </node>
    </DialogFrame>
    <node name="toasts" y={-290}>
      <ToastPlace />
    </node>
  </node>
);
