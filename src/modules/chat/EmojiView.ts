import { UIItem } from '@/core/common/UIItem';
import { loadFor } from '@/core/manager/loadFor';
import { instantiate, type Node, prefabRef, Sprite, SpriteAtlas } from '@/engine';
import { ChatView } from './ChatView';
import { faces } from './faces';
import { CHAT_PICTURES } from './Speech';

/** The faces that the player can put into what he writes. Their layer stands in the chat's window. */
export class EmojiView extends UIItem {
  _emojiItem = prefabRef();

  override start(): void {
    loadFor(this, CHAT_PICTURES, SpriteAtlas, (atlas) => this._showFaces(atlas));
  }

  private _showFaces(atlas: SpriteAtlas): void {
    for (const { id, name } of faces()) {
      const item = instantiate(this._emojiItem);
      item.name = `[${name}]`;
      const sprite = item.getComponent(Sprite);
      if (sprite) {
        sprite.spriteFrame = atlas.getSpriteFrame(`${id}`);
      }
      item.on('touch-end', (event) => {
        // The layer stays open for the next face.
        event.stopPropagation();
        this._pick(item);
      });
      this.node.addChild(item);
    }
  }

  private _pick({ name }: Node): void {
    this.node.parent?.parent?.getComponent(ChatView)?.write(name);
  }
}
