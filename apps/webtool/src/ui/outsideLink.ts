/** What a link in somebody else's text gets, so that it never takes the place of the page in the middle of a lesson. */
export const outsideLink = { target: '_blank', rel: 'noopener noreferrer' }
