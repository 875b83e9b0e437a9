import { Link } from '@tiptap/extension-link'
import { outsideLink } from '../../ui/outsideLink'
import { safeLink } from '../../ui/safeAddress'

/** Links keep the target that is stored with them. For readers it doesn't count: the lesson stays where it is. */
export const PlanLink = Link.extend({
  renderHTML({ HTMLAttributes }) {
    const link = { ...HTMLAttributes, href: safeLink(HTMLAttributes.href) ?? '' }
    return ['a', this.editor?.options.editable ? link : { ...link, ...outsideLink }, 0]
  },
}).configure({
  openOnClick: false,
  autolink: false,
  isAllowedUri: (address) => Boolean(safeLink(address)),
  HTMLAttributes: { target: null, rel: null },
})
