/** What a region is known for, on a field of 320 × 180 with the ground at 140. */
const sights = {
  lake: '<path d="M0 128h320v52H0z" fill="#8fd0f5"/><path d="M150 132h64l-12 14h-40z" fill="#7a5230"/><path d="M180 84v46l28 0z" fill="#fff"/><path d="M40 150h50m140 14h54" stroke="#fff" stroke-width="4" stroke-linecap="round"/>',
  bridge: '<path d="M0 138h320v42H0z" fill="#7fc4ef"/><path d="M20 138c60-60 220-60 280 0h-30c-50-36-170-36-220 0z" fill="#e9e4dc"/><path d="M70 112V98m45-6V78m45 8V72m45 20V78m45 34V98" stroke="#c3b7a2" stroke-width="6" stroke-linecap="round"/>',
  towers: '<path d="M60 140V70h34v70zm52 0V40h30v100zm48 0V86h40v54zm58 0V56h32v84z" fill="#5a7fb0"/><path d="M127 40V16" stroke="#5a7fb0" stroke-width="6" stroke-linecap="round"/><path d="M70 84h14m-14 16h14m38-44h10m-10 18h10m38 26h20m28-30h12m-12 18h12" stroke="#ffe08a" stroke-width="6" stroke-linecap="round"/>',
  gate: '<path d="M70 140V92h180v48z" fill="#c8432f"/><path d="M54 96 80 70h160l26 26z" fill="#f0a63a"/><path d="M96 70 110 52h100l14 18z" fill="#c98420"/><path d="M148 140v-28a12 12 0 0 1 24 0v28z" fill="#7d2419"/><path d="M92 106v30m28-30v30m80-30v30m28-30v30" stroke="#e57a5f" stroke-width="6" stroke-linecap="round"/>',
  sea: '<path d="M0 120c40-14 60 12 100 0s60 12 100 0 70 12 120 0v60H0z" fill="#3a9bdc"/><path d="M0 146c40-14 60 12 100 0s60 12 100 0 70 12 120 0v34H0z" fill="#2580c0"/><path d="M232 120c0-30 6-46 14-60m0 0c-18-6-28 2-34 12m34-12c2-16 18-20 30-14m-30 14c14 0 24 8 26 22" stroke="#2f8f62" stroke-width="7" stroke-linecap="round" fill="none"/>',
  mountains: '<path d="m20 150 90-106 84 106z" fill="#6c8fb5"/><path d="m130 150 78-86 92 86z" fill="#88a9cc"/><path d="m110 44 26 33-15-4-12 10-13-9-11 3zm98 20 22 21-13-1-9 8-11-8-9 2z" fill="#fff"/>',
  desert: '<path d="M0 150c60-40 110-40 160-10s100 20 160-10v50H0z" fill="#e6b566"/><path d="M0 166c80-26 160-14 320-6v20H0z" fill="#d39b47"/><path d="M104 148v-26c-8-2-14-8-16-18l-6-12 12-6 8 8c4 8 4 14 12 14 2-18 18-18 20-2 4-16 20-16 23 2 6 6 5 14 5 40h-9v-20h-34v20z" fill="#8a5a2b"/>',
  bamboo: '<path d="M60 150V40m26 110V60m150 90V34m26 116V70" stroke="#3b9b5f" stroke-width="9" stroke-linecap="round"/><path d="M60 66 32 54m28 44 26-14m150-18 28-14m-28 46-28-12" stroke="#6fc68b" stroke-width="8" stroke-linecap="round"/><circle cx="160" cy="118" r="30" fill="#fff"/><circle cx="136" cy="92" r="10" fill="#2b2b2b"/><circle cx="184" cy="92" r="10" fill="#2b2b2b"/><ellipse cx="148" cy="114" rx="8" ry="10" fill="#2b2b2b"/><ellipse cx="172" cy="114" rx="8" ry="10" fill="#2b2b2b"/><path d="M154 130q6 5 12 0" stroke="#2b2b2b" stroke-width="4" stroke-linecap="round" fill="none"/>',
}

/**
 * Derived from the keys of sights, so a new drawing there becomes a permitted name at once, and a
 * misspelt sight in the list of areas fails the type check.
 */
export type Sight = keyof typeof sights

/** The card of a region. */
export function drawRegion(sight: string): string {
  // Later shapes cover earlier ones: first the sky, then the sun and clouds, then the green ground
  // from 140 down to 180, and the sight last. That is how the water of the lake, which starts at
  // 128, hides the ground. The sights are drawn for this viewBox, and the picture is twice its
  // size, so the ground begins 280 pixels down. The parameter is a plain string, and an unknown
  // sight leaves the bare landscape.
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 320 180" width="640" height="360"><path d="M0 0h320v180H0z" fill="#d9eefc"/>`
    + `<circle cx="274" cy="34" r="18" fill="#ffd978"/><path d="M34 40h46m-30 14h44" stroke="#fff" stroke-width="10" stroke-linecap="round"/>`
    + `<path d="M0 140h320v40H0z" fill="#a9dcb8"/>${sights[sight as Sight] ?? ''}</svg>`
}

/** The ground of a card that is known by its icon. */
export function drawGround(colour: string): string {
  // The colour comes as bare hex digits: 'd9ecff' becomes '#d9ecff'. Without a fixed aspect ratio
  // the picture stretches to fill its box, so the circles turn into ellipses unless the box is 320
  // to 104. Both circles are meant to be cut by the edge: the first reaches 286 + 60 = 346 to the
  // right, the second 108 + 36 = 144 down.
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 320 104" preserveAspectRatio="none"><path d="M0 0h320v104H0z" fill="#${colour}"/>`
    + `<circle cx="286" cy="10" r="60" fill="#fff" fill-opacity=".45"/><circle cx="230" cy="108" r="36" fill="#fff" fill-opacity=".4"/></svg>`
}
