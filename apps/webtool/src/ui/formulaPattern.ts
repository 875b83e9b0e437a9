/** Formulas in a text: between dollar signs or `\(` and `\)`, on their own line between `$$` or `\[` and `\]`. */
export const formulaPattern = /\$\$([\s\S]+?)\$\$|\\\[([\s\S]+?)\\\]|\$([^$]+?)\$|\\\(([\s\S]+?)\\\)/g
