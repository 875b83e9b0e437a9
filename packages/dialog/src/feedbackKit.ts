import { ElMessage, ElMessageBox, messageConfig } from 'element-plus'

/** Who presses twice is told once. The kit would count beside the text how often. */
messageConfig.grouping = true

export { ElMessage, ElMessageBox }
