/** The typesetter needs it, and web views of whiteboards are too old to have it. */
Object.hasOwn ??= (object: object, name: PropertyKey) => Object.prototype.hasOwnProperty.call(object, name)
