/**
 * "$3 and a book costs $5", "$3 + $5", "$3 = $8": the signs of two prices, with no formula between them. It begins with
 * a digit, and a digit follows, or a sentence or an operator stops before the next price.
 */
const prices = String.raw`\d(?:[^$\\^{]*\$\d|(?=[^$\\^{=]*?(?:[a-z]{2}|__|[一-鿿]))[^$\\^{=]*\s\$|[^$\\^{]*[-+=×÷<>]\s+\$)`

/** Formulas in a text: between dollar signs or `\(` and `\)`, on their own line between `$$` or `\[` and `\]`. */
export const formulaPattern = new RegExp(String.raw`\$\$([\s\S]+?)\$\$|\\\[([\s\S]+?)\\\]|\$(?!${prices})([^$]+?)\$|\\\(([\s\S]+?)\\\)`, 'gi')
