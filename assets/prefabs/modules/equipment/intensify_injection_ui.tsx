/*
 * Builds the page where stones are put into equipment: a holder for the item list, the shared
 * detail panel, and a panel with three sockets and their buttons. The item list is handed to
 * `IntensifyRebuildView` as a prefab, while the detail panel is placed directly in the tree.
 * `IntensifyInjectionBox` sits on `intensify_panel`, so its paths for the main button and the
 * toggles begin at `content3`. The sockets are toggles in one group, and the first starts checked.
 */
import { onPage } from '@/core/common/onPage';
import { Picture, Toggle, ToggleGroup } from '@/engine';
import { RATES } from '@/modules/equipment/com/rates';
import { SmithyPage } from '@/modules/equipment/com/SmithyPage';
import { IntensifyRebuildView } from '@/modules/equipment/rebuild/IntensifyRebuildView';
import { SlotPlace } from '@/modules/equipment/rebuild/SlotPlace';
import { IntensifyInjectionBox } from '@/modules/equipment/stones/IntensifyInjectionBox';
import { StoneSynthesis } from '@/modules/equipment/stones/StoneSynthesis';
import { StoneToggle } from '@/modules/equipment/stones/StoneToggle';
import { GoldButton, GreenButton, ListRow, Note, Part, RedButton, Text, Value } from '@/theme';
import { Pulse } from '@/theme/Pulse';
import detail from './equipment_detail';
import itemList from './rebuild_item_list';

/**
 * Places are counted from 1, so the title is read from `RATES[place - 1]` and the position from
 * `place - 2`: place 1 is at x -204, place 2 in the middle, place 3 at 204. A fourth place would
 * need another entry in `RATES` and a new centring.
 */
const SOCKETS = [1, 2, 3];
/**
 * The width of 198 leaves 6 between sockets that stand 204 apart. `checkmark` takes the same size,
 * so that the selected look covers the whole row.
 */
const SIZE = [198, 112] as const;

/** A rate, with the stone that raises it glowing in its socket. */
const Socket = ({ place }: { place: number }) => (
  <ListRow name={`toggle${place}`} size={[...SIZE]} x={204 * (place - 2)}>
    <StoneToggle />
    <Part part="ui/kit/listRowSelected" name="checkmark" size={[...SIZE]} />
    <Part part="ui/kit/cellEmpty" size={[78, 78]} x={-50} />
    <node size={[96, 96]} x={-50} opacity={170}>
      <Picture sizing="custom" path="ui/scenes/smithy/glow" />
      <Pulse />
    </node>
    <node name="stone" size={[66, 66]} x={-50}>
      <Picture sizing="custom" />
    </node>
    <Note text={`#${RATES[place - 1].title}#`} size={20} x={44} y={30} />
    <Text name="name" size={19} width={96} shrink x={44} />
    <Value name="num" size={20} width={96} shrink x={44} y={-30} />
    <Toggle isChecked={place === 1} check="attStoneSelect" pressScale={1} />
  </ListRow>
);

/**
 * `flying_stone` is hidden by an opacity of 0 and not by being inactive, so it has to be given
 * opacity before it can be seen. It comes after `content3` so that it passes over the sockets, and
 * it has the size of their stones, 66, so the picture matches. `detail_box` stands at the same
 * page position as on the refining page, which keeps the panel still between the two.
 */
export default (
  <SmithyPage name="intensify_injection_ui">
    <IntensifyRebuildView _prefabItemList={itemList} />
    <node name="list_box" {...onPage(157, 416)} />
    <node name="detail_box" {...onPage(1116, 416)}>
      {detail}
    </node>
    <node name="intensify_panel">
      <IntensifyInjectionBox
        _workBtn="content3/btnRebuildAtt"
        _toggles={SOCKETS.map((place) => `content3/tgSelectZl/toggle${place}`)}
      />
      <SlotPlace />
      <Part part="ui/kit/panelPlain" name="content3" size={[642, 236]} {...onPage(631, 590)}>
        <node name="tgSelectZl" y={46}>
          <ToggleGroup />
          {SOCKETS.map((place) => (
            <Socket place={place} />
          ))}
        </node>
        <GreenButton
          name="btnAttSynthesis"
          text="#1620#"
          size={[136, 56]}
          click="pageBtnClick:openSynthesisBox"
          x={-232}
          y={-66}
        />
        <RedButton
          name="btnRebuildAttGet"
          text="#1570#"
          size={[136, 56]}
          click="_injectionChangeCallBack"
          x={-84}
          y={-66}
        />
        <GoldButton
          name="btnRebuildAtt"
          text="#1566#"
          size={[270, 64]}
          click="_btnRebuildAttCallBack"
          x={158}
          y={-66}
        />
      </Part>
      <node name="flying_stone" size={[66, 66]} opacity={0}>
        <Picture sizing="custom" />
      </node>
      <StoneSynthesis />
    </node>
  </SmithyPage>
);
