import type { BarSeriesOption, LineSeriesOption } from 'echarts/charts'
import type { GridComponentOption, TooltipComponentOption } from 'echarts/components'
import type { ComposeOption } from 'echarts/core'
import { readable } from '../money'
import { numberIn } from '../values'

export interface ChartedSeries {
  name: string
  /** One for each name, as servers send them: what is no number isn't drawn. */
  values: unknown[]
}

/** As bars beside each other, on each other, or as lines. */
export type Manner = 'bars' | 'stack' | 'lines'

type Option = ComposeOption<BarSeriesOption | LineSeriesOption | GridComponentOption | TooltipComponentOption>

/** What the chart library draws. `at` is the series' place among all of them, which gives it its colour. */
export function chartOption(
  names: string[],
  series: (ChartedSeries & { at: number })[],
  manner: Manner,
  token: (name: string) => string,
): Option {
  const text = { color: token('muted'), fontFamily: token('font'), fontSize: 12 }
  const line = { lineStyle: { color: token('line') } }
  const lies = manner !== 'lines'
  /** Names take the room that they need, up to eight characters a line. */
  const width = 12 * Math.min(8, Math.max(...names.map(({ length }) => length))) + 2
  const category = {
    type: 'category' as const,
    data: names,
    inverse: lies,
    axisTick: { show: false },
    axisLine: line,
    axisLabel: {
      ...text,
      color: token('ink'),
      ...(lies
        ? { width, height: 42, overflow: 'break' as const, lineOverflow: 'truncate' as const, lineHeight: 14 }
        : { hideOverlap: true, width: 72, overflow: 'truncate' as const, rotate: names.length > 4 ? 45 : 0 }),
    },
  }
  const amount = { type: 'value' as const, splitNumber: 4, splitLine: line, axisLabel: { ...text, show: !lies } }

  return {
    animation: false,
    textStyle: text,
    grid: { left: 0, right: lies ? 60 : 8, top: 8, bottom: 0, outerBoundsMode: 'same' },
    tooltip: { trigger: 'axis', axisPointer: { type: 'shadow' }, confine: true, textStyle: { ...text, fontSize: 13 } },
    xAxis: lies ? amount : category,
    yAxis: lies ? category : amount,
    series: series.map(({ name, values, at }) => {
      const color = token(`s${at + 1}`)
      const common = {
        name,
        data: values.map((value) => numberIn(value) ?? '-'),
        emphasis: { focus: 'series' as const },
      }
      if (!lies) return { ...common, type: 'line', color, symbolSize: 7 }
      const stacked = manner === 'stack'
      return {
        ...common,
        type: 'bar',
        color,
        stack: stacked ? 'all' : undefined,
        barWidth: stacked ? 20 : 12,
        barGap: '25%',
        itemStyle: { borderRadius: stacked ? 0 : [0, 2, 2, 0] },
        label: {
          show: !stacked,
          position: 'right',
          distance: 4,
          ...text,
          color: token('text'),
          formatter: ({ dataIndex }) => readable(values[dataIndex]),
        },
      }
    }),
  }
}
