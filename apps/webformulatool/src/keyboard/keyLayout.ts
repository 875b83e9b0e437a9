import type { Category } from './Constant.ts'

/** The LaTeX of every key, as on the keyboard: a line is a row, and two blanks stand between keys. */
const layout: Readonly<Record<Category, string>> = {
  common: String.raw`
    <  \frac \placeholder\placeholder  \sqrt \placeholder  a  +  7  8  9
    >  \left|\placeholder\right|  \placeholder^2  b  -  4  5  6
    \leq  \left(\placeholder\right)  \sqrt [3] \placeholder  x  \pm  1  2  3
    \geq  %  \placeholder^3  y  ,  0  .  =
  `,
  algebra: String.raw`
    \times  \div  \approx  \neq  \sqrt [\placeholder] \placeholder  \pi  \delta  \left[\placeholder\right]
    \placeholder^\placeholder  \placeholder_\placeholder  {^\placeholder_\placeholder\placeholder}  \placeholder^\placeholder_\placeholder  \sum\placeholder  \sum_\placeholder\placeholder  \sum^\placeholder_\placeholder\placeholder  \int \placeholder
    \int^\placeholder_\placeholder\placeholder  \iint\placeholder  \iint^\placeholder_\placeholder\placeholder  \iiint\placeholder  \iiint^\placeholder_\placeholder\placeholder  \log\placeholder  \ln\placeholder  \land
    \lor  \neg  \forall  \exists  \infty  \cup  \cap  \in
    \notin  \subset  \subseteq  \supset  \supseteq  \varnothing  \cdot  \colon
  `,
  geometry: String.raw`
    \sin\placeholder  \cos\placeholder  \tan\placeholder  \sec\placeholder  \csc\placeholder  \cot\placeholder  \arcsin\placeholder  \arccos\placeholder
    \arctan\placeholder  \triangle  \sim  \cong  \angle  \bot  \alpha  \beta
    \gamma  \theta  \degree  \bigcirc
  `,
  letter: String.raw`
    a  b  c  d  e  f  g  h
    i  j  k  l  m  n  o  p
    q  r  s  t  u  v  w  x
    y  z
  `,
  other: String.raw`
    \Omega  \because  \therefore  \Longrightarrow  \Leftrightarrow  \uparrow  \downarrow  \lambda
    \kappa  \mu  \rho  \sigma  \tau  \upsilon  \varphi  \Psi
    \omega  \varepsilon  \zeta  \eta  \nu  \xi  \chi
  `,
}

/** `\placeholder` is a slot that the teacher fills next. */
export function readKeys(category: Category): string[][] {
  const rows = layout[category].trim().split('\n')
  return rows.map((row) => row.trim().split(/ {2,}/))
}
