import { ElLoading } from 'element-plus'

let calls = 0
let mask: ReturnType<typeof ElLoading.service> | undefined

/** One mask for all calls that want one; it closes with the last of them. */
export function openLoadingMask(): void {
  calls += 1
  if (calls === 1) mask = ElLoading.service({ fullscreen: true, lock: true, text: '加载中...', background: 'rgba(0, 0, 0, 0.7)' })
}

export function closeLoadingMask(): void {
  calls = Math.max(0, calls - 1)
  if (calls === 0) mask?.close()
}
