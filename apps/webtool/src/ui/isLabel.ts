/** Whether a text is the letter of an option or the name of an answer, "A、" or "解析：", which stands beside the block of its words. */
export const isLabel = (text: string): boolean => /[、：]\s*$/.test(text)
