import { CommonHead } from '@/core/common/CommonHead';
import { onScreen } from '@/core/common/onScreen';
import { Align, BlockInput, type PrefabContent } from '@/engine';
import { AddedAttributes } from '@/modules/confidant/window/AddedAttributes';
import { ConfidantUI } from '@/modules/confidant/window/ConfidantUI';
import { HeadList } from '@/modules/confidant/window/HeadList';
import { Partings } from '@/modules/confidant/window/Partings';
import { CheckBox, Note, Part, ScrollArea, TopTabs } from '@/theme';
import head from './ConfidantHeadItem';
import infoPanel from './ConfidantInfoPanel';
import searchPanel from './ConfidantSearchPanel';
import line from './ConfidantStateItem';
import eventPanel from './confidant_appear_event_panel';
import talkPanel from './confidant_talk_view';

/** List of ladies; positions count from the middle of the board. */
const Heads = ({ children }: { children?: PrefabContent }) => (
  <node name="leftList">
    <HeadList _headPrefab={head} />
    <ScrollArea name="scrollview" size={[228, 480]} layout="rows" spacing={0} y={-10} />
    <Note
      name="nobody"
      text="#confidant.nobody#"
      size={20}
      width={190}
      lineHeight={30}
      active={false}
      y={90}
    />
    {children}
  </node>
);

/** Screen of the player's confidants, with the places where he meets others. */
export default (
  <node name="confidant_view" size="full">
    <ConfidantUI
      _searchPrefab={searchPanel}
      _infoPrefab={infoPanel}
      _talkPrefab={talkPanel}
      _eventPrefab={eventPanel}
    />
    <BlockInput />
    <node name="bg" size="full">
      <node name="rightView" size="full" z={-1} />
      <node name="lists" size={[252, 574]} {...onScreen(136, 352)}>
        <Align left={10} />
        <Part part="ui/kit/panelPlain" size={[252, 574]} />
        <node name="confidantNode">
          <Heads>
            <node name="stateNode" size={[224, 0]} anchor={[0.5, 0]} y={-238}>
              <AddedAttributes _linePrefab={line} />
            </node>
            <Note name="numLb" size={20} align="left" x={-104} y={-256} />
          </Heads>
        </node>
        <node name="beautyNode" active={false}>
          <Heads />
        </node>
        <TopTabs
          names={['btnConfidant', 'btnBeauty']}
          texts={['#183#', '#3382#']}
          scale={0.93}
          check="onClickTitleBtn"
          x={-60}
          y={256}
        />
      </node>
      <node name="infoBar" size={[160, 40]} {...onScreen(104, 686)}>
        <Align left={24} />
        <CheckBox name="infoToggle" text="#3368#" isChecked check="onToggleInfo" x={-60} />
      </node>
      <Partings caption="#3380#" hint="#3381#" ways={['#3367#', '#3369#', '#3342#']} />
      <node name="headNode" size="full">
        <CommonHead title="#183#" />
      </node>
    </node>
  </node>
);
