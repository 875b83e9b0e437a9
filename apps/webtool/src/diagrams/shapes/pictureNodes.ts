/*
 * Defines node elements that show an SVG picture, either stretched over the whole node or small
 * inside a box. The base classes do the drawing and ask getImageHref for the picture, so a
 * concrete view supplies nothing but its own image. Each exported definition then pairs such a
 * view with a data class that sets the node's first size.
 */
import { RectNode } from '@logicflow/core'
import { RectNewModel } from './baseModels'
import { draw, type ElementDefinition } from './ElementDefinition'
import cloud from './pictures/cloud.svg?inline'
import message from './pictures/message.svg?inline'
import setting from './pictures/setting.svg?inline'
import user from './pictures/user.svg?inline'
import { sized } from './shapes'

const ImageModel = sized(80, 60)
const SettingModel = sized(60, 60)

/** Draws one picture over the whole node. */
class ImageNode extends RectNode {
  getImageHref(): string {
    return ''
  }

  override getShape() {
    // The model's x and y are the centre, while an SVG image is placed by its top left corner: an
    // 80 by 60 node at (100, 100) is drawn from (60, 70).
    const { x, y, width, height } = this.props.model
    return draw('image', { x: x - width / 2, y: y - height / 2, width, height, href: this.getImageHref(), preserveAspectRatio: 'none' })
  }
}

/** Draws a box with a small picture in its corner. */
class IconNode extends ImageNode {
  override getShape() {
    const { model } = this.props
    const { x, y, width, height } = model
    const corner = { x: x - width / 2, y: y - height / 2 }
    // Later pieces lie on top, so the box must come before the picture. Its strokeWidth of 1
    // follows the spread and so wins over the node's style.
    return draw('g', {}, [
      draw('rect', { ...model.getNodeStyle(), ...corner, width, height, rx: 5, ry: 5, strokeWidth: 1 }),
      draw('image', { x: corner.x + 5, y: corner.y + 5, width: 25, height: 18, href: this.getImageHref(), preserveAspectRatio: 'none' }),
    ])
  }
}

class SettingNode extends ImageNode {
  override getImageHref() { return setting }
}

class UserNode extends ImageNode {
  override getImageHref() { return user }
}

class CloudNode extends ImageNode {
  override getImageHref() { return cloud }
}

class MessageNode extends IconNode {
  override getImageHref() { return message }
}

export const ImageSetting: ElementDefinition = { type: 'image-setting', model: SettingModel, view: SettingNode }
export const ImageUser: ElementDefinition = { type: 'image-user', model: ImageModel, view: UserNode }
export const ImageCloud: ElementDefinition = { type: 'image-cloud', model: ImageModel, view: CloudNode }
export const IconMessage: ElementDefinition = { type: 'icon-message', model: RectNewModel, view: MessageNode }

export const pictureNodes = [ImageSetting, ImageUser, ImageCloud, IconMessage]
