/**
 * Replaces signs by LaTeX commands from a table whose entries are parted by blanks: the first
 * character is the sign, the rest its command. Signs that aren't listed pass unchanged.
 */
const table = `
  −- ′\\prime ∘\\circ °{}^\\circ ⋯\\cdots …\\ldots ⋅\\cdot ·\\cdot ∗*
  ±\\pm ∓\\mp ×\\times ÷\\div ≤\\le ≥\\ge ⩽\\leqslant ⩾\\geqslant ≠\\ne ≈\\approx ≡\\equiv ∼\\sim ∽\\backsim ≅\\cong ≌\\cong ∝\\propto ∞\\infty
  ∑\\sum ∏\\prod ∫\\int ∬\\iint ∮\\oint √\\surd ∂\\partial ∇\\nabla
  ∠\\angle △\\triangle ∥\\parallel ⊥\\perp ⊙\\odot □\\square ∴\\therefore ∵\\because ∣\\mid ‖\\|
  ∈\\in ∉\\notin ∪\\cup ∩\\cap ⊂\\subset ⊆\\subseteq ⊃\\supset ⊇\\supseteq ∅\\varnothing ∀\\forall ∃\\exists ¬\\neg ∧\\wedge ∨\\vee
  →\\to ←\\leftarrow ↔\\leftrightarrow ⇒\\Rightarrow ⇐\\Leftarrow ⇔\\Leftrightarrow ↑\\uparrow ↓\\downarrow ⇌\\rightleftharpoons
  α\\alpha β\\beta γ\\gamma δ\\delta ε\\varepsilon ϵ\\epsilon ζ\\zeta η\\eta θ\\theta λ\\lambda μ\\mu ν\\nu ξ\\xi π\\pi ρ\\rho σ\\sigma τ\\tau
  φ\\varphi ϕ\\phi χ\\chi ψ\\psi ω\\omega Γ\\Gamma Δ\\Delta Θ\\Theta Λ\\Lambda Π\\Pi Σ\\Sigma Φ\\Phi Ψ\\Psi Ω\\Omega
`

/**
 * The key is one UTF-16 unit, so a sign beyond U+FFFF can't be listed this way.
 */
const commands = new Map(table.trim().split(/\s+/).map((entry) => [entry[0]!, entry.slice(1)]))

/** Signs and Greek letters as LaTeX, which not all readers of formulas take otherwise. */
export const writeSigns = (text: string) => Array.from(text, (sign) => {
  // A command that ends in a letter gets a blank: αx becomes \alpha x rather than \alphax, while
  // \| needs none.
  const command = commands.get(sign)
  if (!command) return sign
  return /[a-z]$/i.test(command) ? `${command} ` : command
}).join('')
