/** A picture of the drawing couldn't be made or stored, and the teacher hasn't heard of it yet. */
export class PictureFailure extends Error {
  override name = 'PictureFailure'
}
