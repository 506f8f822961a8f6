/*
 * Shows help pages one at a time, with a picture, a text and a row of dots, turned by two arrow
 * buttons. PAGES yields the pictures, the text keys and the dots, so all three always have the
 * same length and order.
 */
import { Layout, Picture } from '@/engine';
import { HelpPreview } from '@/modules/new_world/bars/HelpPreview';
import { ArrowButton, DialogFrame, Dim, Part, Text } from '@/theme';

/**
 * A new entry needs a picture of that name and a text under newWorld.help.
 */
const PAGES = ['realm', 'march', 'siege', 'fields', 'glory'];

/**
 * Dots are named by index from 0, and the single filled mark d1434 starts in the first one. The
 * frame follows the picture and is 8 larger on each side, so it covers the picture's edges.
 */
export default (
  <node name="help_preview" size="full">
    <HelpPreview
      _spList={PAGES.map((page) => `ui/scenes/new_world_help/${page}`)}
      _texts={PAGES.map((page) => `newWorld.help.${page}`)}
    />
    <Dim />
    <DialogFrame name="panel" size={[880, 590]} title="#newWorld.help#" onClose="onClose">
      <node name="sp_cur" size={[800, 400]} y={42}>
        <Picture sizing="custom" />
      </node>
      <Part part="ui/kit/pictureFrame" name="frame" size={[816, 416]} y={42} />
      <Text name="text" size={22} width={780} lineHeight={32} y={-206} />
      <node name="status_list" size={[200, 20]} y={-262}>
        <Layout type="horizontal" fits spacing={16} />
        {PAGES.map((_, index) => (
          <Part part="ui/kit/radio" name={String(index)} size={[20, 20]}>
            {index === 0 && <Part part="ui/kit/radioDot" name="d1434" size={[10, 10]} />}
          </Part>
        ))}
      </node>
      <ArrowButton name="btn_pre" left click="onPre" x={-476} y={42} />
      <ArrowButton name="btn_next" click="onNext" x={476} y={42} />
    </DialogFrame>
  </node>
);
